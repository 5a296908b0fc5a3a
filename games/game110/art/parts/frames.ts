import { rgba } from '../../../../art/base/colour.ts';
import { MOODS } from '../../../../art/figures/index.ts';
import type { AtlasFrame } from '../../../../art/recipe.ts';
import {
  circle,
  GOLD_NUMBER,
  ICONS,
  label,
  MESSAGE,
  type Paper,
  panel,
  pausedPlate,
  plate,
  roundRect,
  TONES,
  type WordLook,
} from '../../../../art/ui/index.ts';
import { trophy } from '../../../../art/world/index.ts';
import { VEIL } from '../../../../platform/veil.ts';
import { TABLE, tableParts } from '../../levels/score-table.ts';
import { button, drawn, frame, message } from './frame.ts';
import { arrowTo, mouse, pointer } from './hints.ts';
import { human, robot } from './player-icons.ts';
import { frameLight, tableLight, tablePlate } from './score-table.ts';
import { title } from './title.ts';

/** Digits in cells of equal width. */
function digits(name: string, size: number, look: Omit<WordLook, 'size'>): Record<string, AtlasFrame> {
  const [w, h] = [size * 0.6, size * 0.96];
  return Object.fromEntries(
    [...'0123456789'].map((digit) => [
      `${name}${digit}`,
      drawn(w, h, (paper) => void label(paper, digit, w / 2, h / 2, { size, ...look })),
    ]),
  );
}

const MARKS = {
  x: ['X', '#FFF2A6', '#FFB422'],
  '/': ['/', '#D8FBFF', '#5CC8FF'],
  '-': ['-', '#A9AEE6', '#8C93D8'],
} as const;
const marks = Object.fromEntries(
  Object.entries(MARKS).map(([mark, [text, ...face]]) => [
    `cell${mark === '/' ? 'Spare' : mark === 'x' ? 'Strike' : 'Miss'}`,
    drawn(15, 24, (paper) => void label(paper, text, 7.5, 12, { size: 25, face, inkWidth: 1.8, depth: [0, 1] })),
  ]),
);

const BADGE = { w: 116, h: 132 };
/** Badges have more pixels than other pictures, because some screens show them larger. */
const badge = (paint: (paper: Paper, x: number, y: number) => void): AtlasFrame =>
  drawn(BADGE.w, BADGE.h, (paper) => paint(paper, BADGE.w / 2, 78), 3);

const PLAYERS: Record<string, AtlasFrame> = {
  playerYou: badge((paper, x, y) => human(paper, x, y, TONES.blue, 'mia', MOODS.grin)),
  player1: badge((paper, x, y) => human(paper, x, y, TONES.blue, 'mia', MOODS.happy)),
  player2: badge((paper, x, y) => human(paper, x, y, TONES.red, 'theo', MOODS.happy)),
  robot1: badge((paper, x, y) => robot(paper, x, y, TONES.red, 0)),
  robot2: badge((paper, x, y) => robot(paper, x, y, TONES.red, 1)),
  robot3: badge((paper, x, y) => robot(paper, x, y, TONES.red, 2)),
};

const strength = (name: string, level: 0 | 1 | 2, isChosen: boolean): AtlasFrame =>
  drawn(132, 158, (paper) => {
    const tone = isChosen ? TONES.amber : TONES.indigo;
    choice(paper, 132, 158, isChosen);
    robot(paper, 66, 70, tone, level);
    label(paper, name, 66, 131, { size: 25 });
  });

const length = (text: string, isChosen: boolean): AtlasFrame =>
  drawn(200, 76, (paper) => {
    choice(paper, 200, 76, isChosen);
    label(paper, text, 100, 38, { size: 29 });
  });

/** Background of an option. The chosen option has a golden rim. */
function choice(paper: Paper, w: number, h: number, isChosen: boolean): void {
  const context = paper.at();
  context.fillStyle = isChosen ? '#5A5FD8' : '#34378F';
  context.strokeStyle = isChosen ? '#FFC23C' : '#23256A';
  context.lineWidth = isChosen ? 6 : 3;
  const shape = roundRect(5, 5, w - 10, h - 10, 18);
  context.fill(shape);
  context.stroke(shape);
}

/** A dark board with a title. Without `text` the title says that the match is paused. */
const board = (w: number, h: number, text?: string): AtlasFrame =>
  drawn(w + 40, h + 70, (paper) => {
    panel(paper, [20, 36, w, h], { board: 'dark' });
    if (text) plate(paper, text, 20 + w / 2, 40, Math.min(w - 60, text.length * 23 + 70), 54, { size: 33 });
    else pausedPlate(paper, 20 + w / 2, 40, 220, 56);
  });

const frames = (count: 5 | 10) => {
  const parts = tableParts(count).filter(({ kind }) => kind === 'frame');
  const light = ([, , w, h]: readonly number[]): AtlasFrame =>
    drawn(w! + 6, h! + 6, (paper) => frameLight(paper, [3, 3, w!, h!]));
  return {
    [`frameLight${count}`]: light(parts[0]!.at),
    [`frameLight${count}Last`]: light(parts[count - 1]!.at),
    ...Object.fromEntries(
      [TONES.blue, TONES.red].map((tone, i) => [
        `table${count}_${i + 1}`,
        drawn(TABLE.w + 12, TABLE.h + 14, (paper) => tablePlate(paper, 6, 5, count, i + 1, tone)),
      ]),
    ),
  };
};

/** Light that fades towards the edge: with `count` rays, or the same in all directions if `count` is 0. */
const light = (w: number, colour: string, count = 0): AtlasFrame =>
  drawn(
    w,
    w,
    (paper) => {
      const context = paper.at();
      const [middle, strength] = [w / 2, count ? 0.6 : 0.9];
      const glow = context.createRadialGradient(middle, middle, 0, middle, middle, middle);
      for (const [at, share] of [
        [0, 1],
        [0.4, 0.45],
        [1, 0],
      ] as const)
        glow.addColorStop(at, rgba(colour, strength * share));
      context.fillStyle = glow;
      context.fillRect(0, 0, w, w);
      for (let i = 0; i < count; i++) {
        const [from, to] = [i - 0.27, i + 0.27].map((turn) => (2 * Math.PI * turn) / count) as [number, number];
        context.beginPath();
        context.moveTo(middle, middle);
        context.arc(middle, middle, middle, from, to);
        context.fill();
      }
    },
    0.75,
  );

export const FRAMES: Record<string, AtlasFrame> = {
  title: drawn(500, 248, (paper) => paper.inset(title, { w: 440, h: 214 }, 250, 130, 1.12)),
  play: button(272, 108, { icon: ICONS.play, label: 'PLAY' }),
  twoPlayers: button(212, 84, { tone: TONES.blue, label: '2 PLAYERS' }),
  solo: button(212, 84, { tone: TONES.amber, label: 'SOLO' }),
  start: button(272, 108, { icon: ICONS.play, label: 'START' }),
  resume: button(150, 150, { icon: ICONS.play }),
  restart: button(126, 126, { icon: ICONS.restart }),
  home: button(96, 96, { tone: TONES.blue, icon: ICONS.home }),
  soundOn: button(78, 78, { tone: TONES.blue, icon: ICONS.sound }),
  soundOff: button(78, 78, { tone: TONES.blue, icon: ICONS.mute }),
  pause: button(80, 80, { tone: TONES.amber, icon: ICONS.pause }),
  back: button(78, 78, { tone: TONES.blue, icon: ICONS.back }),

  boardVersus: board(440, 352, 'YOUR RIVAL'),
  boardLength: board(440, 190, 'HOW LONG?'),
  boardPause: board(400, 210),
  easy: strength('EASY', 0, false),
  easyOn: strength('EASY', 0, true),
  medium: strength('MEDIUM', 1, false),
  mediumOn: strength('MEDIUM', 1, true),
  hard: strength('HARD', 2, false),
  hardOn: strength('HARD', 2, true),
  frames10: length('10 FRAMES', false),
  frames10On: length('10 FRAMES', true),
  frames5: length('5 FRAMES', false),
  frames5On: length('5 FRAMES', true),

  ...PLAYERS,
  turnLight: drawn(
    BADGE.w,
    BADGE.h,
    (paper) => {
      const context = paper.at();
      context.fillStyle = rgba('#FFC23C', 0.35);
      context.fill(circle(BADGE.w / 2, 78, 54));
      context.fillStyle = '#FFD23C';
      context.fill(circle(BADGE.w / 2, 78, 50));
    },
    3,
  ),
  yourTurn: message('YOUR TURN', 330, 74, MESSAGE.win),
  player1Turn: message('PLAYER 1', 300, 74, MESSAGE.win),
  player2Turn: message('PLAYER 2', 300, 74, MESSAGE.loss),
  robotTurn: message('ROBOT', 230, 74, MESSAGE.loss),

  ...frames(5),
  ...frames(10),
  tableLight: drawn(TABLE.w + 12, TABLE.h + 14, (paper) => tableLight(paper, 6, 5)),
  ...digits('cell', 25, { inkWidth: 1.8, depth: [0, 1] }),
  ...marks,
  ...digits('gold', 50, GOLD_NUMBER),
  ...digits('pale', 50, {
    face: ['#FFFFFF', '#E4E6FF'],
    body: ['#3C3DA6', '#262473'],
    inkWidth: 2.4,
    depth: [0, 2.6],
  }),
  ...Object.fromEntries([...'0123456789'].map((digit) => [`sign${digit}`, message(digit, 110, 132, MESSAGE.ice)])),
  spare: message('SPARE!', 400, 140, MESSAGE.ice),
  strike: message('STRIKE!', 440, 150, MESSAGE.gold),

  swipe: pointer(100, 116),
  mouse: mouse(84, 112),
  arrowLeft: arrowTo(62, 56, Math.PI),
  arrowRight: arrowTo(62, 56, 0),
  arrowUp: arrowTo(62, 56, -Math.PI / 2),

  wellDone: message('WELL DONE!', 430, 100, MESSAGE.win),
  player1Wins: message('PLAYER 1 WINS!', 460, 96, MESSAGE.win),
  player2Wins: message('PLAYER 2 WINS!', 460, 96, MESSAGE.win),
  robotWins: message('ROBOT WINS!', 450, 96, MESSAGE.loss),
  draw: message("IT'S A DRAW!", 450, 96, MESSAGE.ice),
  cup: frame(236, 255, (w, h) => () => trophy(w, h)),
  rays: light(640, '#FFC56A', 14),
  glow: light(240, '#FFE08A'),
  // Large, because the edges of a smaller picture would look pale when it is stretched over the screen.
  night: drawn(100, 100, (paper) => {
    const context = paper.at();
    context.fillStyle = rgba(VEIL.css, VEIL.alpha);
    context.fillRect(0, 0, 100, 100);
  }),
  no3D: drawn(470, 190, (paper) => {
    panel(paper, [16, 16, 438, 150], { board: 'dark' });
    label(paper, 'NO 3D PICTURES', 235, 68, { size: 33 });
    label(paper, 'ON THIS DEVICE', 235, 112, { size: 33 });
  }),
};
