import { expect, it } from 'vitest'
import { detectAccountConflict } from './accountConflict'

it.each([
  { here: {}, conflict: null, when: 'nobody ever signed in here' },
  {
    here: { currentUserId: 'ada', lastUserId: 'ada', heldUserSlug: 'u-ada' },
    conflict: null,
    when: 'all is hers',
  },
  {
    here: { currentUserId: 'lee', heldUserSlug: 'u-lee', lastUserId: 'lee' },
    conflict: 'signed-in',
    when: 'Lee is here',
  },
  { here: { currentUserId: 'ada', heldUserSlug: 'u-lee' }, conflict: 'held', when: 'data waits for Lee' },
  {
    here: { heldUserSlug: 'u-ada', lastUserId: 'lee' },
    conflict: 'last-used',
    when: 'the figures are Lee’s',
  },
])('a link for Ada meets $conflict when $when', ({ here, conflict }) => {
  const nobody = { currentUserId: null, lastUserId: null, heldUserSlug: null }
  const slugOf = (id: string) => `u-${id}`
  expect(detectAccountConflict({ linkUserId: 'ada', slugOf, ...nobody, ...here })).toBe(conflict)
})
