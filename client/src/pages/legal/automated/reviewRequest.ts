import {
  AUTOMATED_SYSTEM_NAMES_EN,
  AUTOMATED_SYSTEM_NAMES_FR,
  type AutomatedSystemKey,
} from '../../../blocks/automatedDecision/AdmNoticePill'
import { CONTACT } from '../../../data/buildSettings'

function inEnglish(name: string) {
  return {
    subject: `Loi 25 §12.1 request — ${name}`,
    body: [
      'Hello Talvo privacy team,',
      `I'm exercising my right under Loi 25 §12.1 al. 3-4 regarding the automated decision produced by your ${name} tool.`,
      '[Briefly describe your request: explanation of the methodology, rectification of an input, or human review of the result.]',
      'Thank you.',
    ],
  }
}

function inFrench(name: string) {
  return {
    subject: `Demande Loi 25 §12.1 — ${name}`,
    body: [
      'Bonjour à l’équipe vie privée de Talvo,',
      `J’exerce mon droit en vertu de la Loi 25 (art. 12.1, al. 3 et 4) concernant la décision automatisée produite par votre outil ${name}.`,
      '[Décrivez brièvement votre demande\u00a0: explication de la méthodologie, rectification d’une donnée, ou révision humaine du résultat.]',
      'Merci.',
    ],
  }
}

/** Opens the person's mail program with a request to the privacy office, begun for them. */
export function privacyRequestMailto(system: AutomatedSystemKey, isFrench: boolean): string {
  const { subject, body } = isFrench
    ? inFrench(AUTOMATED_SYSTEM_NAMES_FR[system])
    : inEnglish(AUTOMATED_SYSTEM_NAMES_EN[system])
  const text = encodeURIComponent(body.join('\n\n'))
  return `mailto:${CONTACT.privacy}?subject=${encodeURIComponent(subject)}&body=${text}`
}
