import { expect, it } from 'vitest'
import { readAttribution } from './attribution'

it.each([
  ['a paid medium in capitals', '?utm_medium=CPC', '', { channel: 'paid', medium: 'CPC' }],
  ['a campaign', '?utm_source=news', '', { channel: 'campaign', source: 'news' }],
  ['a shared link', '?fbclid=x', '', { channel: 'referral', source: 'facebook' }],
  ['two ads at once', '?msclkid=x&gclid=y', '', { channel: 'paid', source: 'google', medium: 'cpc' }],
  ['the own site', '', 'https://TALVO.example/guides', { channel: 'direct' }],
  ['a search', '', 'https://www.google.ca/', { channel: 'organic' }],
  ['another site', '', 'https://blog.example/', { channel: 'referral' }],
  ['an address that is none', '', 'blog', { channel: 'direct' }],
  [
    'a text that somebody made up',
    '?utm_campaign=%3Cb%3ESpring!%20%20sale%3C/b%3E&utm_term=%3C%3E!',
    '',
    { channel: 'campaign', campaign: 'bSpring saleb' },
  ],
])('knows that the person came from %s', (_situation, query, referrer, road) => {
  expect(readAttribution(new URL(`https://talvo.example/${query}`), referrer)).toEqual(road)
})
