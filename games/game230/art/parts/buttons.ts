import type { Draw } from '../../../../art/recipe.ts';
import { type ButtonLook, button, buttonPicture, drawing, type Paper } from '../../../../art/ui/index.ts';
import type { Part } from '../../../../art/world/index.ts';
import { chain, dieShowing, move, planView, shadowGround, turnY } from '../../../../art/world/index.ts';
import { checkerFrom, cubePart, type Side } from './pieces.ts';
import { helpedPerson, person, pointer, store, twoPersons, undo } from './signs.ts';

export interface Frame {
  w: number;
  h: number;
  draw: Draw;
}

const plain = (w: number, h: number, look: ButtonLook): Frame => ({ w, h, draw: buttonPicture(w, h, look) });

/** A button with real pieces on its cap. What stands high leans upwards: `lift` brings its middle into the button's. */
const loaded = (w: number, h: number, look: ButtonLook, pieces: () => Part[], lift = 0): Frame => ({
  w,
  h,
  draw: drawing(w, h, (paper: Paper) => {
    button(paper, w / 2, h / 2 - 2, { w: w - 8, h: h - 16 }, look);
    const { k } = paper;
    const canvas = planView([...pieces(), shadowGround(4, 0.55)], w * k, h * k, {
      unit: 100 * k,
      origin: [(w / 2) * k, (h / 2 + lift) * k],
      tilt: 0.35,
      fine: 2,
    });
    paper.putCanvas(canvas, w / 2, h / 2 - 5);
  }),
});

const WIDE = { w: 256, h: 98 };
const HALF = { w: 160, h: 96 };
const SMALL = { w: 104, h: 96 };
const wide = (look: ButtonLook) => plain(WIDE.w, WIDE.h, look);
const half = (look: ButtonLook) => plain(HALF.w, HALF.h, look);
const small = (look: ButtonLook) => plain(SMALL.w, SMALL.h, { corner: 0.34, ...look });

/** Chooses the colour to play. */
const colourButton = (side: Side) =>
  loaded(SMALL.w + 6, SMALL.h, { tone: 'blue', corner: 0.34 }, () => [checkerFrom(1, side, 0.29)], 6);

const dice = (): Part[] => [
  dieShowing(5, 0.46, chain(move(-0.32, 0.23, 0.02), turnY(0.22))),
  dieShowing(3, 0.46, chain(move(0.3, 0.23, -0.04), turnY(-0.3))),
];

export const BUTTONS: Record<string, Frame> = {
  one_plaier: wide({ sign: person() }),
  '2_plaiers': wide({ sign: twoPersons(), tone: 'blue' }),
  'MENU-002': wide({ icon: 'settings', tone: 'amber' }),
  plaier_a: wide({ sign: helpedPerson() }),
  play: half({ icon: 'play' }),
  'Back-001': half({ icon: 'back', tone: 'blue' }),
  home_copy: small({ icon: 'home', tone: 'blue' }),
  sound: small({ icon: 'sound', tone: 'blue' }),
  sounds_off: small({ icon: 'mute', tone: 'grey' }),
  yes: small({ icon: 'check' }),
  no: small({ icon: 'close', tone: 'red' }),
  save: half({ sign: store(true) }),
  load_a: half({ sign: store(false), tone: 'blue' }),
  arrowBot1_copy: plain(74, 74, { sign: pointer(-1), tone: 'blue' }),
  arrowUp1_copy: plain(74, 74, { sign: pointer(1), tone: 'blue' }),
  menu_1: plain(82, 82, { icon: 'pause', tone: 'amber' }),
  undo_1: plain(82, 82, { sign: undo(), tone: 'blue' }),
  a2: colourButton('white'),
  a3: colourButton('black'),
  RollDiceBtn: loaded(190, 118, { tone: 'green' }, dice, 9),
  x2Btn: loaded(112, 102, { tone: 'amber', corner: 0.3 }, () => [cubePart('×2', 0.52)], 10),
};
