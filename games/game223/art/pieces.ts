import { rgba } from '../../../art/base/colour.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  capsule,
  enlarged,
  hollow,
  ICONS,
  label,
  moved,
  numberSlot,
  type Paper,
  roundRect,
  SLOT,
  solid,
  TONES,
  word,
} from '../../../art/ui/index.ts';
import { CAPTION } from '../../../art/ui/race/captions.ts';
import { filling } from '../../../art/ui/race/filling.ts';
import { painted } from '../../../art/ui/race/instruments.ts';
import { levelBadge } from '../../../art/ui/race/level-badge.ts';
import { resultTitles } from '../../../art/ui/race/result-titles.ts';
import { nitroJet } from '../../../art/world/effects/nitro-jet.ts';
import { type Metal, trophy } from '../../../art/world/props/trophy.ts';
import { finger, lockedPin, openPin, stepBadge, wonPin } from './parts/signs.ts';

const frame = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });
const numbered = (name: string, count: number, make: (i: number) => AtlasFrame) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name}${i}`, make(i)]));

/**
 * The plate of an upgrade: room for the number of steps, a place for each of the five steps, and the name below them.
 */
const upgradePlate = (text: string) =>
  painted(188, 52, (paper) => {
    capsule(paper, [6, 4, 177, 42]);
    for (let step = 0; step < 5; step++) numberSlot(paper, [51.5 + 25.5 * step, 9, 23, 14]);
    label(paper, text, 115, 34.5, { ...CAPTION, size: 20, font: 'Saira Condensed', track: 2 });
  });

const chip = (paper: Paper) =>
  solid(paper, roundRect(1.5, 1.5, 20, 11, 4), {
    fill: ['#B9F58A', '#4FC03A', '#2FA03A'],
    inkWidth: 0,
    edge: 4,
    shadow: 0,
  });

const mark = (isWon: boolean) =>
  painted(62, 74, (paper) =>
    solid(paper, moved(isWon ? ICONS.trophy() : ICONS.close(), 0, 0), {
      at: [31, 36, isWon ? 0.6 : 0.5],
      fill: isWon ? ['#FFFBD0', '#FFD23C', '#F78F1E'] : ['#FF9A84', '#F4513F', '#C22A48'],
      wall: isWon ? '#B8500F' : '#6E1433',
      depth: 6,
      inkWidth: 4.4,
      edge: 10,
    }),
  );

const cell = (size: number, isOn: boolean) =>
  painted(size, size, (paper) => {
    const { light, face, low, wall } = isOn ? TONES.amber : TONES.indigo;
    solid(paper, roundRect(3, 2, size - 6, size - 7, 12), {
      fill: [light, face, low],
      wall,
      depth: 2,
      edge: 3,
      inkWidth: 2,
      shadow: 0,
    });
    hollow(paper, roundRect(7, 6, size - 14, size - 15, 8), SLOT);
  });

const cup = (metal: Metal, sign?: string) =>
  frame(100, 128, () => trophy(100, 128, { metal, ...(sign ? { badge: sign } : {}) }));

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 88,
    frames: {
      fillBar: painted(124, 14, (paper) => filling(paper, 124, 14)),
      stageBar: painted(23, 14, chip),
      engineIcon: upgradePlate('ENGINE'),
      accIcon: upgradePlate('GEARS'),
      wheelsIcon: upgradePlate('GRIP'),
      weightIcon: upgradePlate('WEIGHT'),
      nitroIcon: upgradePlate('NITRO'),
      upgradePreviewBar: painted(124, 30, (paper) => {
        const context = paper.at();
        context.fillStyle = rgba('#7CFF6A', 0.35);
        context.fillRect(0, 5, 124, 20);
        context.fillStyle = '#8BFF6E';
        context.fillRect(0, 8, 124, 14);
      }),
      raceLostIcon: mark(false),
      raceWonIcon: mark(true),
      newLevelBadge: frame(64, 64, enlarged(levelBadge)),
      nitroJet: frame(110, 14, () => nitroJet(110, 14)),
      lockedRacePin: painted(78, 98, lockedPin),
      ...numbered('careerRacePin', 4, (grade) => painted(78, 98, (paper) => openPin(paper, grade))),
      ...numbered('careerRaceWonPin', 4, (grade) => painted(78, 98, (paper) => wonPin(paper, grade))),
      finger: painted(62, 96, finger),
      levelFillBar: painted(97, 11, (paper) => filling(paper, 97, 11)),
      customBgSquare0: cell(56, false),
      customBgSquare1: cell(56, true),
      customBgRect0: cell(86, false),
      customBgRect1: cell(86, true),
      ...numbered('upgradeStage', 6, (step) => painted(40, 40, (paper) => stepBadge(paper, step))),
      boughtMarker: painted(30, 30, (paper) =>
        solid(paper, moved(ICONS.check(), 0, 0), {
          at: [15, 14, 0.34],
          fill: ['#B9F58A', '#4FC03A'],
          wall: '#1C7A3C',
          depth: 5,
          inkWidth: 6,
          edge: 6,
          shadow: 0,
        }),
      ),
      cup0: cup('bronze'),
      cup1: cup('silver'),
      cup2: cup('gold'),
      cup3: cup('gold', '#8F3FE8'),
      vsText: painted(58, 52, (paper) => void word(paper, 'VS', 28, 38, { size: 38, depth: [0, 4] })),
      ...resultTitles,
    },
  }),
] satisfies Recipe[];
