import { expect, test } from 'vitest';
import { translate } from './texts.ts';

/** A host that translates one text and one picture, and returns every other key unchanged. */
const OWN: Record<string, string> = { 'BEST: ': 'TOP: ', 'cupSheet1.png': 'qg_i18n/{lang}/images/cup-sheet1.png' };
const host = { translate: (key: string) => OWN[key] ?? key };

test.each([
  ['de', 'CHOOSE YOUR TEAM', 'WAEHLE DEINE MANNSCHAFT'],
  ['de', 'teams.json', 'qg_i18n/de/teams.json'],
  ['tr', 'BEST: 0', 'REKOR: 0'],
  ['tr', 'grups.png', 'qg_i18n/tr/images/grups-sheet0.webp'],
  ['tr', 'teams.json', 'qg_i18n/en/teams.json'],
  ['fr', 'tutorial.png', 'qg_i18n/en/images/tutorial-sheet0.webp'],
  ['de', 'BEST: ', 'TOP: '],
  ['de', 'cupSheet1.png', 'qg_i18n/de/images/cup-sheet1.webp'],
  ['en', 'NOBODY KNOWS', 'NOBODY KNOWS'],
])('in %s the key "%s" gives "%s"', (language, key, text) => {
  expect(translate(host, language, key)).toBe(text);
});
