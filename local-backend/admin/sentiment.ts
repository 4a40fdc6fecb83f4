import type { Sentiment } from '../../client/src/data/wire/admin/feedback'

/** "error*" stands for every word that begins so. */
const anyOf = (words: string) =>
  new RegExp(`^(${words.trim().split(/\s+/).join('|')})$`.replaceAll('*', '.*'))

// Enough to sort messages, since people read them anyway.
const GOOD = anyOf(`
  amazing awesome beautiful* best clear clearly easy easily excellent fantastic* glad good great happy helpful
  intuitive love* nice nicely perfect* pleasant pleased thank* useful wonderful*
  adore* aime beau belle bien bon bonne bravo clair* facile* génial* intuitif magnifique* merci parfait* pratique super
  utile*`)
const BAD = anyOf(`
  annoying awful bad badly broke* bug* confus* crash* error* fail* frustrat* froze* freez* hate* horribl* incorrect*
  missing problem* slow* stuck terribl* unusable useless worse worst wrong*
  affreu* bloqu* bogue* déçu* dommage erreur* faux fausse* inexact* inutil* lent* manqu* mauvais* nul nulle pire* plante*
  problème*`)
/** Words for what should simply work. They are no praise, but with a "not" they are a complaint. */
const EXPECTED = anyOf(`
  display* load* open* save* show* understand work* affich* charg* compren* enregistr* fonctionn* march* ouvr*`)
const NOT = anyOf(`not no never cannot without hardly .+n't ne n' pas jamais sans aucun aucune`)

/** How far before a word a "not" still belongs to it: "doesn't really work". */
const NOT_REACH = 3

function countWords(message: string) {
  const words =
    message
      .toLowerCase()
      .replaceAll('’', "'")
      // "n'affiche" is two words, "doesn't" one.
      .replace(/\b(n|l|d|j|c|s|m|t|qu)'/g, "$1' ")
      .match(/[\p{L}']+/gu) ?? []
  let [good, bad] = [0, 0]
  for (const [place, word] of words.entries()) {
    const isDenied = words.slice(Math.max(0, place - NOT_REACH), place).some((before) => NOT.test(before))
    if (GOOD.test(word)) {
      if (isDenied) bad += 1
      else good += 1
    } else if (isDenied ? EXPECTED.test(word) : BAD.test(word)) bad += 1
  }
  return { good, bad }
}

/** Whether a message sounds positive or negative, in English or French. Its stars count too. */
export function readSentiment(message: string, rating: number | null): { label: Sentiment; score: number } {
  const stars = rating === null ? 0 : rating - 3
  const words = countWords(message)
  const good = words.good + Math.max(0, stars)
  const bad = words.bad + Math.max(0, -stars)
  const score = (good - bad) / (good + bad + 1)
  if (good + bad === 0) return { label: 'neutral', score }
  const isMixed = Math.min(good, bad) * 3 > Math.max(good, bad)
  return { label: isMixed ? 'mixed' : good > bad ? 'positive' : 'negative', score }
}
