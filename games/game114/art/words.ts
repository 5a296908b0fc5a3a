import { newCanvas } from '../../../art/base/canvas.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { hand } from '../../../art/ui/hand.ts';
import {
  drawing,
  MESSAGE,
  type Paper,
  panel,
  print,
  roundRect,
  type WordLook,
  wordPicture,
} from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { MOUTH } from '../pitch.ts';
import { FINE, WORD_SHEETS } from '../word-sheets.ts';
import { ZONES } from '../zones.ts';
import { cupPicture } from './parts/finals.ts';
import { aimMark, diveZone, gauge } from './parts/hud.ts';

// Pictures with words. Each language has the same sheets.

interface Words {
  cup: string;
  over: readonly [lost: string, won: string];
  /** Words across the pitch, in the order of `CALLS` in `word-sheets.ts`. */
  calls: readonly string[];
  group: string;
  results: string;
  loading: string;
  lessons: readonly (readonly [string, string])[];
}

const WORDS: Record<string, Words> = {
  en: {
    cup: 'FINALS',
    over: ['GAME OVER', 'CHAMPIONS!'],
    calls: ['GOAL!', 'MISSED!', 'SAVED!', 'PERFECT!', 'GOAL!', 'SUDDEN DEATH', 'VICTORY!', 'DEFEAT', 'SAVED!'],
    group: 'GROUP',
    results: 'LAST RESULTS',
    loading: 'LOADING',
    lessons: [
      ['TAP THREE TIMES:', 'SIDE, HEIGHT, POWER'],
      ['REMEMBER THE MARK AND', 'TAP IT AS HE KICKS'],
    ],
  },
  de: {
    cup: 'FINALE',
    over: ['SPIEL VORBEI', 'POKALSIEGER!'],
    calls: ['TOR!', 'VORBEI!', 'GEHALTEN!', 'PERFEKT!', 'TOR!', 'JEDER SCHUSS', 'SIEG!', 'VERLOREN', 'GEHALTEN!'],
    group: 'GRUPPE',
    results: 'ERGEBNISSE',
    loading: 'LAEDT',
    lessons: [
      ['DREIMAL TIPPEN:', 'SEITE, HOEHE, KRAFT'],
      ['MERK DIR DAS ZIEL UND', 'TIPP BEIM SCHUSS DARAUF'],
    ],
  },
  tr: {
    cup: 'FINAL',
    over: ['OYUN BITTI', 'SAMPIYON!'],
    calls: ['GOL!', 'KACTI!', 'KURTARDI!', 'MUKEMMEL!', 'GOL!', 'SERI ATISLAR', 'ZAFER!', 'YENILGI', 'KURTARDI!'],
    group: 'GRUP',
    results: 'SON SONUCLAR',
    loading: 'YUKLENIYOR',
    lessons: [
      ['UC KEZ DOKUN:', 'YON, YUKSEKLIK, GUC'],
      ['HEDEFI AKLINDA TUT VE', 'SUT ANINDA ONA DOKUN'],
    ],
  },
};

const flat = (look: WordLook): WordLook => ({ ...look, warp: undefined });
const GOOD = MESSAGE.gold;
const BAD = flat(MESSAGE.loss);
const CALL_LOOKS = [GOOD, BAD, GOOD, GOOD, BAD, flat(MESSAGE.ice), GOOD, BAD, BAD];

/** The picture of a lesson: how to shoot, or how to save. */
const lesson =
  (number: number, [first, second]: readonly [string, string]) =>
  (paper: Paper) => {
    panel(paper, [20, 12, 400, 262], { corner: 28 });
    print(paper, first, 220, 58, 25);
    print(paper, second, 220, 86, 25);
    if (number === 0) {
      gauge(paper, 220, 168, 0);
      paper.at().drawImage(ball(football(), 38 * FINE), 287, 145, 38, 38);
      hand(paper, 316, 174);
      return;
    }
    const g = paper.at();
    g.fillStyle = '#3d5aa8';
    g.fill(roundRect(54, 104, 332, 118, 14));
    ZONES.filter(({ area: [, top] }) => top === MOUTH.top).forEach((zone, i) => {
      diveZone(paper, { ...zone, area: [58 + 108 * i, 108, 108, 110] });
    });
    aimMark(paper, 322, 158, 25);
    hand(paper, 326, 166);
  };

function framesOf({ cup, over, calls, group, results, loading, lessons }: Words): Record<string, Draw[]> {
  const one = (key: keyof typeof WORD_SHEETS, text: string, look: WordLook) => {
    const { w, h } = WORD_SHEETS[key];
    return wordPicture(text, w * FINE, h * FINE, look);
  };
  const heading = flat(MESSAGE.gold);
  const { w, h } = WORD_SHEETS['tutorial.png'];
  return {
    'cupSheet1.png': [cupPicture(cup, 224, 135, FINE)],
    'gameOverText.png': over.map((text) => one('gameOverText.png', text, heading)),
    'goalMissed.png': calls.map((text, i) => one('goalMissed.png', text, CALL_LOOKS[i]!)),
    'spritesareloading.png': [one('spritesareloading.png', loading, heading)],
    'grups.png': [...'ABCDEFGH'].map((letter) => one('grups.png', `${group} ${letter}`, heading)),
    'lastResults.png': [one('lastResults.png', results, heading)],
    'tutorial.png': lessons.map((lines, i) => drawing(w * FINE, h * FINE, lesson(i, lines), FINE)),
  };
}

/** File name of a sheet, made from its key in the table of texts. */
const fileOf = (key: string) =>
  key === 'cupSheet1.png' ? 'cup-sheet1.webp' : `${key.replace('.png', '').toLowerCase()}-sheet0.webp`;

/** Draws a picture at exactly this size, because rounding can make it one pixel too large. */
const exact =
  (w: number, h: number, draw: Draw): Draw =>
  async () => {
    const [canvas, g] = newCanvas(w, h);
    g.drawImage(await draw(), 0, 0);
    return canvas;
  };

export default Object.entries(WORDS).flatMap(([language, words]) => {
  const frames = framesOf(words);
  return Object.entries(WORD_SHEETS).map(([key, sheet]) => {
    const [w, h] = [sheet.w * FINE, sheet.h * FINE];
    return grid({
      file: `qg_i18n/${language}/images/${fileOf(key)}`,
      w,
      h,
      columns: 1,
      quality: 86,
      frames: frames[key]!.map((draw) => exact(w, h, draw)),
    });
  });
}) satisfies Recipe[];
