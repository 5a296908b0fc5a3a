import { rgba } from '../../../../art/base/colour.ts';
import { button } from '../../../../art/ui/button.ts';
import {
  barFill,
  barSlot,
  circle,
  drawn,
  hollow,
  labelOnDark,
  MESSAGE,
  panel,
  plate,
  roundRect,
  SLOT,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { centred, DENSITY, type Frames } from './frame.ts';
import { caption, wide, words } from './interface.ts';

const CARDS = ['PAINT', 'WASH', 'BUILD', 'FIGHT', 'SNACK', 'FIND', 'SPIN', 'PARTY'];
const D = DENSITY;
const BAR = { w: 196, h: 26 };

/** Pictures that only one screen of the gallery shows. */
export const SCREENS: Frames = {
  logo: words('BACK ROOM', 420, 112, { ...MESSAGE.gold, size: 100 }),
  card: centred(152, 138, (paper, at) => {
    const [x, y] = at(0, -3);
    button(paper, x, y, { w: 138, h: 120 }, { tone: TONES.blue, corner: 0.2 });
    solid(paper, roundRect(-56, -46, 112, 66, 14), {
      at: [x, y],
      fill: ['#FFF8E6', '#FBE0B0'],
      inkWidth: 0,
      edge: 5,
      shadow: 0.3,
    });
  }),
  ...Object.fromEntries(
    CARDS.map((text) => [
      `card_${text.toLowerCase()}`,
      centred(130, 34, (paper) => void labelOnDark(paper, text, 65, 16, { size: 23 })),
    ]),
  ),

  // Assembly of the robot.
  cell: centred(112, 112, (paper, at) => {
    solid(paper, roundRect(-51, -51, 102, 102, 20), {
      at: at(),
      fill: ['#5E66B8', '#3A4088'],
      inkWidth: 4,
      edge: 8,
      depth: 4,
    });
    hollow(paper, roundRect(-41, -41, 82, 82, 13), { ...SLOT, at: at() });
  }),
  timePlate: centred(170, 62, (paper, at) => {
    solid(paper, roundRect(-78, -24, 156, 46, 23), {
      at: at(),
      fill: ['#3A4088', '#262B66'],
      inkWidth: 4,
      edge: 8,
      depth: 3,
    });
  }),
  timesWindow: centred(400, 250, (paper) => {
    panel(paper, [20, 44, 360, 180], { board: 'dark' });
    plate(paper, 'WORKSHOP', 200, 44, 250, 54);
    labelOnDark(paper, 'LAST', 122, 104, { size: 25 });
    labelOnDark(paper, 'BEST', 278, 104, { size: 25 });
  }),
  onePlayer: wide(214, 84, '1 PLAYER', TONES.green),
  twoPlayers: wide(214, 84, '2 PLAYERS', TONES.blue),
  toFight: wide(214, 84, 'FIGHT', TONES.green),

  // The boxing ring.
  lifeSlot: drawn(BAR.w * D, BAR.h * D, (paper) => barSlot(paper, [4, 4, BAR.w - 8, BAR.h - 8]), D),
  lifeFill: drawn(184 * D, 14 * D, (paper) => barFill(paper, [0, 0, 184, 14], 1, ['#C9FF8A', '#5FCB3A', '#2E9A3A']), D),
  reloadFill: drawn(
    184 * D,
    10 * D,
    (paper) => barFill(paper, [0, 0, 184, 10], 1, ['#D6F6FF', '#5CC8FF', '#2A8AE8']),
    D,
  ),
  robotBase: centred(210, 50, (paper, at) => {
    const context = paper.at(at());
    context.filter = `blur(${6 * paper.k}px)`;
    context.fillStyle = rgba('#0A0E3A', 0.5);
    context.fillRect(-78, -7, 156, 14);
  }),
  /** The picture has no sharp edges, so it is drawn at half its size and enlarged on the screen. */
  bubble: centred(150, 160, (paper, at) => {
    const context = paper.at(at(0, 0, 0.5));
    context.scale(1, 1.06);
    const light = context.createRadialGradient(0, 0, 90, 0, 0, 142);
    light.addColorStop(0, rgba('#BFF4FF', 0));
    light.addColorStop(0.8, rgba('#7BE3FF', 0.4));
    light.addColorStop(1, rgba('#FFFFFF', 0.9));
    context.fillStyle = light;
    context.fill(circle(0, 0, 142));
  }),
  shot: centred(70, 70, (paper, at) => {
    solid(paper, circle(0, 0, 26), { at: at(), fill: ['#8FB4FF', '#3A5BE0', '#1C2A8A'], inkWidth: 4, edge: 22 });
  }),
  fightWord: words('FIGHT!', 330, 120, MESSAGE.win),
  ...Object.fromEntries([1, 2, 3, 4].map((n) => [`round${n}`, caption(`ROUND ${n}`, 220)])),
  youWin: words('YOU WIN!', 380, 120, MESSAGE.win),
  youLose: words('YOU LOSE', 380, 120, MESSAGE.loss),
  firstWins: words('PLAYER 1 WINS!', 460, 110, MESSAGE.win),
  secondWins: words('PLAYER 2 WINS!', 460, 110, MESSAGE.win),
  badge: centred(170, 170, (paper, at) => {
    solid(paper, circle(0, 0, 76), { at: at(0, -2), fill: ['#5E66B8', '#3A4088'], inkWidth: 5, edge: 11, depth: 6 });
    hollow(paper, circle(0, 0, 60), { at: at(0, -2), fill: ['#FFF8E6', '#F7CF8A'], shade: '#7A5420' });
  }),
  badgeRing: centred(196, 196, (paper, at) => {
    const context = paper.at(at());
    context.shadowColor = '#FFE27A';
    context.shadowBlur = 30;
    context.strokeStyle = '#FFF2A6';
    context.lineWidth = 8;
    context.stroke(circle(0, 0, 86));
  }),
  ...Object.fromEntries(['ZIPPO', 'MORO', 'TITAN'].map((name) => [`name_${name.toLowerCase()}`, caption(name, 190)])),

  // Captions with the task of each game.
  say_paint: caption('DESIGN YOUR BALL', 340),
  say_wash: caption('WASH THE BALL', 300),
  say_build: caption('BUILD THE ROBOT', 330),
  say_snack: caption('HOLD TO SNACK', 300),
  say_find: caption('FIND THEM ALL', 300),
  say_spin: caption('GIVE IT A SPIN', 300),
  say_party: caption('DRESS UP AND POP', 340),
};
