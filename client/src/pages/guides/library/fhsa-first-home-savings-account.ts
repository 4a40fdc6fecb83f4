/*
 * Builds the text of one bilingual guide on saving for a first home, as a single constant that is
 * put together once, when the module loads. Limits and the tax year come in as plain numbers, the
 * constants below do the arithmetic on them, and `money` and `share` turn the results into a pair
 * of texts, one for each language. The template strings then splice `.en` into the English
 * sentence and `.fr` into the French one beside it. Since everything runs at load, from top to
 * bottom, a constant has to stand above the first one that reads it. A new limit or tax year
 * therefore reaches the sentences that interpolate it, while figures typed into the prose, such as
 * the 60 days or the 1%, have to be changed by hand in both languages.
 */
import { TAX_YEAR } from '../../../data/taxYear/federal'
import {
  FHSA_ANNUAL_LIMIT,
  FHSA_FIRST_YEAR,
  FHSA_LIFETIME_LIMIT,
  FHSA_MAX_AGE,
  HBP_MAX_WITHDRAWAL,
  HBP_REPAYMENT_YEARS,
} from '../../../data/taxYear/registeredAccounts'
import { FHSA_MAX_YEARS } from '../../../engines/registeredAccounts'
import { fhsaAnnual, fhsaLifetime, hbpMax, money, share } from '../../../texts/figures'
import type { Guide } from './guide'
import { NEW_HOME_REBATE } from './newHomeRebate'
import { FHSA_PAGE } from './sources'

/**
 * The most that fits into a single year: that year's own limit plus one unused year carried
 * forward. The factor stays 2 however long the account has been empty, because the carry-forward
 * never exceeds one year's worth. With an annual limit of 8,000 this is 16,000, and the guide
 * quotes it for the year after opening and again for the year after that. The table spells out the
 * same rule as "1 unused year", so the factor and those words have to change together.
 */
const twoYears = money(2 * FHSA_ANNUAL_LIMIT)
/**
 * What one person can bring to a purchase from both accounts: 40,000 and 60,000, for instance,
 * make 100,000. It counts contributions only, which is why the sentence that uses it adds "plus
 * what the FHSA has earned". The lifetime limit caps what goes in and not what it grows to, so
 * this isn't an upper bound on the down payment.
 */
const withHbp = money(FHSA_LIFETIME_LIMIT + HBP_MAX_WITHDRAWAL)
/**
 * Doubles the whole sum, so the brackets matter: without them only the first account would count
 * twice, giving 140,000 instead of 200,000 with limits of 40,000 and 60,000. It starts again from
 * the raw limits because `withHbp` already holds formatted text for each language and can't be
 * multiplied. The figure assumes that both partners fill their own FHSA and each take the maximum
 * from their own RRSP.
 */
const coupleWithHbp = money(2 * (FHSA_LIFETIME_LIMIT + HBP_MAX_WITHDRAWAL))

// The example: as many full years as fit into the account.
const RATE = 0.3
/**
 * Assumed growth in a year, as a fraction, so 0.04 stands for 4%. It stays a number because
 * `balance` raises `1 + RETURN` to a power; the sentence shows it through `yearlyReturn`. Changing
 * it moves both the quoted return and the final sum, but not the refunds, which depend on
 * contributions and the tax rate alone.
 */
const RETURN = 0.04
/**
 * Rounding down keeps the example within the lifetime limit and gives a whole number, which is
 * needed both as an array length and in the sentence "for … years". With 40,000 in all and 8,000 a
 * year it is 5. If the limits didn't divide evenly, say 40,000 and 9,000, it would be 4, and the
 * last 4,000 of room would stay out of the example. `refunds`, `balance` and the text all read
 * this one count, so they describe the same period.
 */
const YEARS = Math.floor(FHSA_LIFETIME_LIMIT / FHSA_ANNUAL_LIMIT)
/**
 * The tax rate as text for each language, while `RATE` stays a number for the two refund
 * calculations below. The short version and the worked example both quote it, so the rate that the
 * reader sees is the one that the refunds were worked out with.
 */
const rate = share(RATE)
/**
 * Made from the same `RETURN` that `balance` compounds with, so the sentence can't name one return
 * and show the result of another. It describes growth per year and not over the whole period.
 */
const yearlyReturn = share(RETURN)
/**
 * The refund for one full annual contribution: 8,000 at 0.3 gives 2,400. It applies a single flat
 * rate to the whole amount, which holds as long as the deduction doesn't reach down into a lower
 * tax bracket. The short version uses this figure, for one year, and the longer example uses
 * `refunds`, for all of them.
 */
const yearlyRefund = money(FHSA_ANNUAL_LIMIT * RATE)
/**
 * The refunds of all the years in the example, added up without any growth: 5 years of 8,000 at
 * 0.3 make 12,000. It multiplies by the full years actually counted and not by the lifetime limit,
 * so it matches the deposits in `balance` even when the limits don't divide evenly. The money
 * stays outside the account in this example: `saved` doesn't include it, and the text presents the
 * two as separate amounts.
 */
const refunds = money(YEARS * FHSA_ANNUAL_LIMIT * RATE)
/** Each January's contribution until the end of the last year. */
const balance = Array.from({ length: YEARS }, (_, year) => FHSA_ANNUAL_LIMIT * (1 + RETURN) ** (year + 1))
/**
 * Adds up what each deposit has grown to, then rounds to the nearest thousand, as the text says
 * "about". The newest deposit has one year of growth and the oldest has `YEARS`, because each goes
 * in at the start of a January and the count runs to the end of the last year. With 8,000 a year,
 * 5 years and 4%, the parts run from 8,320 to about 9,733 and come to about 45,064, shown as
 * 45,000. Rounding happens before `money`, so both languages get the same number. The starting 0
 * lets an empty list give 0 instead of throwing.
 */
const saved = money(Math.round(balance.reduce((sum, part) => sum + part, 0) / 1_000) * 1_000)

export const GUIDE: Guide = {
  updated: '2026-05-24',
  sources: [FHSA_PAGE],
  relatedGuides: ['hbp-rrsp-home-buyers-plan-canada', 'rrsp-vs-tfsa-vs-fhsa', 'tfsa-contribution-room'],
  relatedTool: 'fhsa',
  intro: {
    en: `You can put ${fhsaAnnual.en} a year into a First Home Savings Account (FHSA), up to ${fhsaLifetime.en} in all. You deduct it from your income, as with an RRSP, and take it out untaxed for your first home, as from a TFSA. It’s the newest registered account, from ${FHSA_FIRST_YEAR}, and the only one that gives you both on the same dollar. But your room starts only when you open it, and it can’t stay open forever.`,
    fr: `Vous pouvez verser ${fhsaAnnual.fr} par an dans un CELIAPP, jusqu’à ${fhsaLifetime.fr} en tout. Ces cotisations se déduisent de votre revenu, comme au REER, et l’argent ressort sans impôt pour votre première propriété, comme d’un CELI. Né en ${FHSA_FIRST_YEAR}, le compte d’épargne libre d’impôt pour l’achat d’une première propriété est le plus récent des comptes enregistrés, et le seul qui réunit les deux avantages sur un même dollar. Mais vos droits ne commencent qu’à l’ouverture, et le CELIAPP ne peut pas rester ouvert indéfiniment.`,
  },
  tldr: [
    {
      en: `At a tax rate of ${rate.en}, ${fhsaAnnual.en} in an FHSA gets you ${yearlyRefund.en} back. When you buy your first home, you owe nothing on what you take out.`,
      fr: `À un taux d’imposition de ${rate.fr}, ${fhsaAnnual.fr} versés au CELIAPP vous rendent ${yearlyRefund.fr}. À l’achat de votre première propriété, vous ne devez rien sur ce que vous retirez.`,
    },
    {
      en: 'It’s for first-time buyers only, and it has a last day. What hasn’t gone into a home by then can move to your RRSP.',
      fr: 'Il est réservé aux premiers acheteurs, et il a une date limite. Ce qui n’a pas servi à un achat d’ici là peut passer dans votre REER.',
    },
    {
      en: 'You can draw on your RRSP for the same home, through the Home Buyers’ Plan.',
      fr: 'Pour le même achat, vous pouvez aussi puiser dans votre REER, grâce au Régime d’accession à la propriété (RAP).',
    },
  ],
  sections: [
    {
      heading: {
        en: 'What the two tax breaks are worth',
        fr: 'Ce que valent les deux avantages fiscaux',
      },
      body: [
        {
          en: `Say that you put in ${fhsaAnnual.en} every January for ${YEARS} years, at a tax rate of ${rate.en}. You get ${refunds.en} of tax back along the way. If the money earns ${yearlyReturn.en} a year, about ${saved.en} is waiting at the end, and all of it can go into your home.`,
          fr: `Supposons que vous versez ${fhsaAnnual.fr} chaque janvier pendant ${YEARS}\u00a0ans, avec un taux d’imposition de ${rate.fr}. Au fil des ans, vous récupérez ${refunds.fr} d’impôt. Si l’argent rapporte ${yearlyReturn.fr} par an, environ ${saved.fr} vous attendent à la fin, et tout peut aller à votre achat.`,
        },
        {
          en: 'An RRSP gives you the same refund, but only puts the tax off until you take the money out. From a TFSA it comes out untaxed, but you get no refund for putting it in.',
          fr: 'Le REER vous rend autant d’impôt, mais ne fait que reporter la facture au jour du retrait. D’un CELI, l’argent sort sans impôt, mais y cotiser ne vous rend rien.',
        },
      ],
    },
    {
      heading: {
        en: `${fhsaAnnual.en} of room a year, once it’s open`,
        fr: `${fhsaAnnual.fr} de droits par an, une fois le compte ouvert`,
      },
      body: [
        {
          en: `Opening the account gives you your first ${fhsaAnnual.en} of room, and each January 1 adds as much. The years before count for nothing, unlike with a TFSA. The ${fhsaLifetime.en} cap is on what you put in, not on what it earns, and a withdrawal gives you no room back.`,
          fr: `L’ouverture du compte vous donne vos premiers ${fhsaAnnual.fr} de droits, et chaque 1er\u00a0janvier en ajoute autant. Les années d’avant ne comptent pas, contrairement au CELI. Le plafond de ${fhsaLifetime.fr} vise ce que vous versez, pas ce que l’argent rapporte, et un retrait ne vous redonne pas de droits.`,
        },
        {
          en: `Unused room carries forward, but never more than one year’s worth. Open an FHSA in ${TAX_YEAR} and leave it empty, and you can put in ${twoYears.en} in ${TAX_YEAR + 1}. Leave it empty again, and in ${TAX_YEAR + 2} it’s still ${twoYears.en}. If you go over, the CRA charges 1% of the excess every month.`,
          fr: `Les droits inutilisés se reportent, mais d’une seule année au plus. Ouvrez un CELIAPP en ${TAX_YEAR} sans rien y mettre, et vous pourrez verser ${twoYears.fr} en ${TAX_YEAR + 1}. Laissez-le vide encore un an, et ce sera toujours ${twoYears.fr} en ${TAX_YEAR + 2}. Si vous dépassez vos droits, l’ARC prélève 1\u00a0% de l’excédent chaque mois.`,
        },
        {
          en: `To lower your tax for ${TAX_YEAR}, the money has to be in by December 31: the 60 extra days that you get with an RRSP don’t exist here. As with an RRSP, though, you can save the deduction for a later year, when you earn more. Either way, a contribution uses up room on the day you make it.`,
          fr: `Pour réduire votre impôt de ${TAX_YEAR}, au fédéral comme au provincial, l’argent doit être versé au plus tard le 31\u00a0décembre\u00a0: les 60\u00a0jours de plus du REER n’existent pas ici. Comme au REER, par contre, vous pouvez garder la déduction pour une année où vous gagnerez davantage. Dans les deux cas, vos droits diminuent le jour même du versement.`,
        },
        {
          kind: 'table',
          caption: {
            en: `FHSA limits and rules for ${TAX_YEAR}`,
            fr: `Plafonds et règles du CELIAPP en ${TAX_YEAR}`,
          },
          headers: [
            { en: 'Rule', fr: 'Règle' },
            { en: 'Value', fr: 'Valeur' },
          ],
          rows: [
            [{ en: 'Annual contribution limit', fr: 'Plafond annuel de cotisation' }, fhsaAnnual],
            [{ en: 'Lifetime contribution limit', fr: 'Plafond à vie' }, fhsaLifetime],
            [
              { en: 'Carry-forward', fr: 'Report' },
              {
                en: `1 unused year (max ${twoYears.en} in a single year)`,
                fr: `1\u00a0année inutilisée (max ${twoYears.fr} dans une même année)`,
              },
            ],
            [
              { en: 'Tax-deductible contribution?', fr: 'Cotisation déductible\u00a0?' },
              { en: 'Yes — like an RRSP', fr: 'Oui — comme un REER' },
            ],
            [
              { en: 'Qualifying withdrawal', fr: 'Retrait admissible' },
              {
                en: 'Tax-free for a first home (Canadian resident, 18+, no home owned and lived in during current + previous 4 calendar years)',
                fr: 'Libre d’impôt pour une première propriété (résident canadien, 18\u00a0ans et plus, aucune propriété détenue et habitée durant l’année en cours et les 4\u00a0années civiles précédentes)',
              },
            ],
            [
              { en: 'Account must close by', fr: 'Doit fermer au plus tard' },
              {
                en: `Age ${FHSA_MAX_AGE} or ${FHSA_MAX_YEARS} years after opening — whichever first`,
                fr: `${FHSA_MAX_AGE}\u00a0ans ou ${FHSA_MAX_YEARS}\u00a0ans après l’ouverture — selon la première éventualité`,
              },
            ],
            [
              { en: 'Unused balance at close', fr: 'Solde inutilisé à la fermeture' },
              {
                en: 'Rolls into RRSP tax-free, no RRSP room required',
                fr: 'Se transfère au REER sans impôt, sans utiliser de droits REER',
              },
            ],
          ],
          footnote: {
            en: `For the same home, you can add up to ${hbpMax.en} from your RRSP under the Home Buyers’ Plan, to be repaid over ${HBP_REPAYMENT_YEARS} years.`,
            fr: `Pour le même achat, le RAP vous permet d’ajouter jusqu’à ${hbpMax.fr} de votre REER, à rembourser en ${HBP_REPAYMENT_YEARS}\u00a0ans.`,
          },
        },
      ],
    },
    {
      heading: {
        en: 'You can qualify even if you’ve owned a home before',
        fr: 'Vous pouvez y avoir droit même si vous avez déjà été propriétaire',
      },
      body: [
        {
          en: `To open an FHSA in ${TAX_YEAR}, you must live in Canada, be at least 18, and not have lived, since January 1, ${TAX_YEAR - 4}, in a home that you or your spouse or common-law partner owned. Where you come of age at 19, as in British Columbia, you wait until then.`,
          fr: `Pour ouvrir un CELIAPP en ${TAX_YEAR}, vous devez résider au Canada, avoir au moins 18\u00a0ans, et ne pas avoir habité, depuis le 1er\u00a0janvier ${TAX_YEAR - 4}, un logement dont vous ou votre conjoint étiez propriétaires. Là où l’on est majeur à 19\u00a0ans, comme au Nouveau-Brunswick, il faut attendre cet âge.`,
        },
        {
          en: `So if you left your own condo in ${TAX_YEAR - 5} and have rented since, you’re a first-time buyer again. A property that you only rent out doesn’t count against you. A house that you owned and lived in abroad does, if it was during those years.`,
          fr: `Si vous avez quitté votre condo en ${TAX_YEAR - 5} et êtes locataire depuis, vous voilà donc de nouveau premier acheteur. Un logement que vous ne faites que louer à d’autres ne vous nuit pas. Une maison que vous possédiez et habitiez à l’étranger pendant ces années, oui.`,
        },
        {
          en: `When you take the money out, only a home that you owned yourself counts: it does no harm if you’ve since moved in with a partner who owns theirs.`,
          fr: `Au moment du retrait, seul un logement dont vous étiez vous-même propriétaire compte\u00a0: si vous avez emménagé entre-temps chez un conjoint qui possède le sien, vous ne perdez rien.`,
        },
        {
          en: `For that withdrawal you need a written agreement to buy or build in Canada, and must intend to live there within a year. Withdraw no later than 30 days after the home becomes yours. If you withdraw first, in ${TAX_YEAR}, you have until September 30, ${TAX_YEAR + 1}, to buy. Give your bank the CRA’s form RC725 with your request, or it will withhold tax.`,
          fr: `Pour ce retrait, il vous faut une entente écrite pour acheter ou construire au Canada, et l’intention d’y habiter dans l’année. Faites le retrait au plus tard 30\u00a0jours après être devenu propriétaire. Si vous le faites avant, en ${TAX_YEAR}, vous avez jusqu’au 30\u00a0septembre ${TAX_YEAR + 1} pour acheter. Joignez à votre demande le formulaire RC725 de l’ARC, sinon votre banque retiendra de l’impôt.`,
        },
        NEW_HOME_REBATE,
      ],
    },
    {
      heading: { en: 'The clock starts when you open it', fr: 'Le compte à rebours commence à l’ouverture' },
      body: [
        {
          en: `An FHSA has to close by the end of the ${FHSA_MAX_YEARS}th year after you open it, or of the year you turn ${FHSA_MAX_AGE}, whichever comes first. Open one in ${TAX_YEAR}, and the last day is December 31, ${TAX_YEAR + FHSA_MAX_YEARS}. Buying a home shortens that: after your first tax-free withdrawal, you have until the end of the next year, and new contributions are no longer deductible.`,
          fr: `Un CELIAPP doit être fermé avant la fin de la ${FHSA_MAX_YEARS}e\u00a0année suivant l’ouverture, ou de l’année de vos ${FHSA_MAX_AGE}\u00a0ans, selon ce qui arrive en premier. Si vous l’ouvrez en ${TAX_YEAR}, le dernier jour est le 31\u00a0décembre ${TAX_YEAR + FHSA_MAX_YEARS}. Un achat raccourcit ce délai\u00a0: après votre premier retrait sans impôt, il vous reste jusqu’à la fin de l’année suivante, et vos nouvelles cotisations ne sont plus déductibles.`,
        },
        {
          en: 'Whatever didn’t go into a home can move to your RRSP, untaxed and without using RRSP room, and becomes retirement savings. It doesn’t move by itself: ask your bank for a direct transfer before the last day. After that, the whole balance is taxed as income, all at once.',
          fr: 'Ce qui n’a pas servi à un achat peut passer dans votre REER, sans impôt et sans utiliser vos droits REER, et devient de l’épargne-retraite. Mais rien ne se fait tout seul\u00a0: demandez un transfert direct à votre banque avant le dernier jour. Ensuite, tout le solde est imposé comme un revenu, d’un seul coup.',
        },
        {
          en: 'Our FHSA calculator asks which year you opened yours, and shows how many years are left. That’s worth a look once you’re 8 to 10 years in.',
          fr: 'Notre calculateur CELIAPP demande l’année d’ouverture du vôtre, et montre combien d’années il vous reste. Jetez-y un coup d’œil quand le compte a de 8 à 10\u00a0ans.',
        },
      ],
    },
    {
      heading: {
        en: `Adding up to ${hbpMax.en} from your RRSP`,
        fr: `Ajouter jusqu’à ${hbpMax.fr} de votre REER`,
      },
      body: [
        {
          en: `With a full FHSA and the most that the Home Buyers’ Plan (HBP) lets you take out of an RRSP, you have ${withHbp.en} for a down payment, plus what the FHSA has earned. A couple who each do that have ${coupleWithHbp.en}.`,
          fr: `Avec un CELIAPP rempli et le maximum que le RAP vous laisse retirer d’un REER, vous avez ${withHbp.fr} pour votre mise de fonds, en plus de ce que le CELIAPP a rapporté. Un couple où chacun fait de même dispose de ${coupleWithHbp.fr}.`,
        },
        {
          en: `Only the FHSA money is yours for good. The HBP is a loan from yourself: you put it back into your RRSP over ${HBP_REPAYMENT_YEARS} years, and pay tax on any part that you skip.`,
          fr: `Seul l’argent du CELIAPP est à vous pour de bon. Le RAP est un prêt que vous vous faites\u00a0: vous remettez la somme dans votre REER en ${HBP_REPAYMENT_YEARS}\u00a0ans, et payez de l’impôt sur chaque part que vous sautez.`,
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'How much can I put into an FHSA each year?',
        fr: 'Combien puis-je verser dans un CELIAPP chaque année\u00a0?',
      },
      answer: {
        en: `${fhsaAnnual.en}, or up to ${twoYears.en} if the account was already open last year and you didn’t use that year’s room. The total is ${fhsaLifetime.en} for life, even if you have FHSAs at several banks.`,
        fr: `${fhsaAnnual.fr}, ou jusqu’à ${twoYears.fr} si le compte était déjà ouvert l’an dernier et que vous n’avez pas utilisé les droits de cette année-là. Le total est de ${fhsaLifetime.fr} à vie, même si vous avez des CELIAPP dans plusieurs banques.`,
      },
    },
    {
      question: {
        en: 'Who counts as a first-time buyer?',
        fr: 'Qui est considéré comme un premier acheteur\u00a0?',
      },
      answer: {
        en: 'Anyone who hasn’t lived in a home that they, or their spouse or partner, owned, this year or in the four calendar years before. You have to pass that test to open an FHSA, but not to keep paying into it.',
        fr: 'Toute personne qui n’a pas habité, cette année ou pendant les quatre années civiles précédentes, un logement dont elle ou son conjoint était propriétaire. Il faut remplir cette condition pour ouvrir un CELIAPP, mais pas pour continuer d’y cotiser.',
      },
    },
    {
      question: {
        en: 'What happens if I never buy a home?',
        fr: 'Que se passe-t-il si je n’achète jamais\u00a0?',
      },
      answer: {
        en: `You keep your refunds, and can move everything to your RRSP, even with no RRSP room left. You pay tax only when you take the money out of there. The transfer has to be done by the end of the year you turn ${FHSA_MAX_AGE} or of the ${FHSA_MAX_YEARS}th year after opening, whichever comes first.`,
        fr: `Vous gardez vos remboursements d’impôt, et pouvez tout transférer dans votre REER, même sans droits REER. Vous ne payez de l’impôt qu’en retirant l’argent du REER. Le transfert doit être fait avant la fin de l’année de vos ${FHSA_MAX_AGE}\u00a0ans ou de la ${FHSA_MAX_YEARS}e\u00a0année suivant l’ouverture, selon ce qui arrive en premier.`,
      },
    },
    {
      question: {
        en: 'Can I use an FHSA and the Home Buyers’ Plan together?',
        fr: 'Puis-je combiner le CELIAPP et le RAP\u00a0?',
      },
      answer: {
        en: `Yes, for the same home. What you take out of the FHSA never goes back; the HBP lends you up to ${hbpMax.en}, which you repay over ${HBP_REPAYMENT_YEARS} years. The HBP is also stricter about couples: if you already live in a home that your spouse or partner owns, it’s closed to you.`,
        fr: `Oui, pour le même achat. Ce que vous retirez du CELIAPP n’a pas à y retourner; le RAP vous prête jusqu’à ${hbpMax.fr}, à rembourser en ${HBP_REPAYMENT_YEARS}\u00a0ans. Le RAP est aussi plus sévère pour les couples\u00a0: si vous habitez déjà un logement dont votre conjoint est propriétaire, vous n’y avez pas droit.`,
      },
    },
  ],
  callToAction: {
    title: {
      en: 'See your FHSA room, and what it can grow into',
      fr: 'Voyez vos droits au CELIAPP, et ce qu’ils peuvent devenir',
    },
    body: {
      en: 'The Talvo Registered Accounts tool shows the refund that your contributions give you back, and what they can grow into, untaxed, before you buy. Switch to the TFSA or the RRSP to compare. It uses the current Canadian limits.',
      fr: 'L’outil Comptes enregistrés de Talvo montre l’impôt que vos cotisations vous font récupérer, et ce qu’elles peuvent devenir, sans impôt, d’ici l’achat. Passez au CELI ou au REER pour comparer. Les plafonds canadiens sont ceux en vigueur.',
    },
    button: { en: 'Open the Registered Accounts tool', fr: 'Ouvrir l’outil Comptes enregistrés' },
  },
}
