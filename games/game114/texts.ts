import type { Qorvela } from '../../kits/event-sheet/services/qorvela.ts';

type Texts = Readonly<Record<string, string>>;

const images = (folder: string): Texts => ({
  'cupSheet1.png': `qg_i18n/${folder}/images/cup-sheet1.webp`,
  'gameOverText.png': `qg_i18n/${folder}/images/gameovertext-sheet0.webp`,
  'goalMissed.png': `qg_i18n/${folder}/images/goalmissed-sheet0.webp`,
  'spritesareloading.png': `qg_i18n/${folder}/images/spritesareloading-sheet0.webp`,
  'grups.png': `qg_i18n/${folder}/images/grups-sheet0.webp`,
  'lastResults.png': `qg_i18n/${folder}/images/lastresults-sheet0.webp`,
  'tutorial.png': `qg_i18n/${folder}/images/tutorial-sheet0.webp`,
});

/** The game's own texts and file names, by the host's keys. If a language has no text for a key, "default" is used. */
const TABLE: Readonly<Record<string, Texts>> = {
  default: {
    'teams.json': 'qg_i18n/en/teams.json',
    ...images('en'),
    'TOTAL SCORE: ': 'TOTAL SCORE: ',
    'BEST SCORE: ': 'BEST SCORE: ',
    'BEST: ': 'BEST: ',
    'BEST: 0': 'BEST: 0',
    'CHOOSE YOUR TEAM': 'CHOOSE YOUR TEAM',
    'W,L,GOALS,PTS': 'W,L,GOALS,PTS',
  },
  de: {
    'teams.json': 'qg_i18n/de/teams.json',
    ...images('{lang}'),
    'TOTAL SCORE: ': 'GESAMTPUNKTE: ',
    'BEST SCORE: ': 'PUNKTEREKORD: ',
    'BEST: ': 'REKORD: ',
    'BEST: 0': 'REKORD: 0',
    'CHOOSE YOUR TEAM': 'WAEHLE DEINE MANNSCHAFT',
    'W,L,GOALS,PTS': 'S,N,TORE,PKT',
  },
  tr: {
    ...images('{lang}'),
    'TOTAL SCORE: ': 'TOPLAM SKOR: ',
    'BEST SCORE: ': 'EN IYI SKOR: ',
    'BEST: ': 'REKOR: ',
    'BEST: 0': 'REKOR: 0',
    'CHOOSE YOUR TEAM': 'TAKIMINI SEC',
    'W,L,GOALS,PTS': 'G,M,GOL,PUAN',
  },
};

/** Hosts have the pictures with words as PNG files, but the game stores them as WebP. */
const PICTURE = /^(qg_i18n\/.+)\.png$/;

/** The text or the file name for a key: from the host, or from the game's own table if the host has none. */
export function translate(qorvela: Pick<Qorvela, 'translate'>, language: string, key: string): string {
  const told = qorvela.translate(key);
  const text = told === key ? (TABLE[language]?.[key] ?? TABLE.default![key] ?? key) : told;
  return text.replace('{lang}', language in TABLE ? language : 'en').replace(PICTURE, '$1.webp');
}
