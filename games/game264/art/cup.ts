import { colourDocument, document } from '../../../art/cups/data/documents.ts';
import { ROUNDS } from '../../../art/cups/data/texts.ts';
import { strip } from '../../../art/cups/group-table.ts';
import { cupSheet, key, menuSheet, painted } from '../../../art/cups/interface.ts';
import { cupLetters } from '../../../art/cups/letters.ts';
import type { Recipe } from '../../../art/recipe.ts';
import {
  capsule,
  coin,
  GOLD,
  hollow,
  ICONS,
  INK,
  newPath,
  type Paper,
  panel,
  roundRect,
  solid,
  star,
  TONES,
} from '../../../art/ui/index.ts';
import { ballSign } from './parts/ball-sign.ts';
import { TEAMS } from './parts/teams.ts';
import { LABELS, TEXTS } from './parts/texts.ts';

/** A row of the group table. It is less tall than in the football cups. */
const row = (w: number, h: number, own: boolean) =>
  painted(w + 8, h + 10, (paper) => strip(paper, w / 2 + 4, h / 2 + 4, w, h, own));

/** The frame of the scoreboard. The game writes the names and points of both teams into it. */
const scoreBoard = (paper: Paper) => {
  panel(paper, [12, 8, 316, 46], {
    corner: 17,
    frameWidth: 5,
    depth: 4,
    board: ['#262a66', '#343a86'],
    shadow: 0.35,
  });
  for (const [x, { low, face }] of [
    [139, TONES.red],
    [201, TONES.blue],
  ] as const)
    hollow(paper, roundRect(x - 22, 15, 44, 31, 8), {
      fill: [low, face],
      shade: INK,
      strength: 0.6,
      deep: 2.4,
      lip: '#9aa0f4',
    });
};

/** The arrow above the player's creature. */
const marker = (paper: Paper) =>
  solid(paper, newPath('M-11 -8 C-11 -11 11 -11 11 -8 C11 -5 3 8 0 8 C-3 8 -11 -5 -11 -8 Z'), {
    at: [16, 14],
    fill: GOLD,
    inkWidth: 2.6,
    edge: 3,
    depth: 1.6,
    wall: '#C9620F',
  });

/** A spot of the trail behind the ball. */
const path = (paper: Paper) => {
  const c = paper.at([8, 8]);
  c.fillStyle = '#ffd9a0';
  c.beginPath();
  c.arc(0, 0, 7, 0, 7);
  c.fill();
};

export default [
  ...cupLetters,
  menuSheet({
    play: key(118, 118, { tone: TONES.green, icon: ICONS.play }),
    coin: painted(32, 32, (paper) => coin(paper, [16, 16, 0.32])),
    purse: painted(112, 36, (paper) => capsule(paper, [4, 3, 104, 28])),
  }),
  cupSheet({
    'tablerow/00': row(452, 37, false),
    'tablerow/01': row(452, 37, true),
    'steer/00': key(76, 76, { tone: TONES.blue, icon: ICONS.back }),
    'steer/01': key(76, 76, { tone: TONES.blue, icon: ICONS.forward }),
    jump: key(76, 76, { tone: TONES.green, icon: ICONS.up }),
    throw: key(76, 76, { tone: TONES.amber, icon: ballSign }),
    pause: key(56, 56, { tone: TONES.amber, icon: ICONS.pause }),
    lock: painted(30, 32, (paper) =>
      solid(paper, ICONS.lock(), {
        at: [15, 16, 0.3],
        fill: ['#ffffff', '#cfd6ff'],
        inkWidth: 8,
        edge: 6,
        shadow: 0,
      }),
    ),
    star: painted(26, 26, (paper) => star(paper, [13, 13, 0.25])),
    scoreboard: painted(340, 66, scoreBoard),
    marker: painted(32, 28, marker),
    path: painted(16, 16, path),
  }),
  document(
    'teams_fake',
    TEAMS.map(([name, strength, home, away, short, sixth, ninth, kind, shirt, price]) => [
      ...[name, strength, home, away, short],
      ...[0, sixth, 0, '', ninth, kind, shirt, price],
    ]),
  ),
  colourDocument,
  document(
    'phrases',
    ROUNDS.map((round) => [round]),
  ),
  document('gametext', TEXTS),
  document('trophy_room', [LABELS]),
] satisfies Recipe[];
