import type { Draw } from '../../../../art/recipe.ts';
import { type ButtonLook, button, buttonPicture, drawing, ICONS, type Paper, TONES } from '../../../../art/ui/index.ts';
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
  loaded(SMALL.w + 6, SMALL.h, { tone: TONES.blue, corner: 0.34 }, () => [checkerFrom(1, side, 0.29)], 6);

const dice = (): Part[] => [
  dieShowing(5, 0.46, chain(move(-0.32, 0.23, 0.02), turnY(0.22))),
  dieShowing(3, 0.46, chain(move(0.3, 0.23, -0.04), turnY(-0.3))),
];

export const BUTTONS: Record<string, Frame> = {
  one_plaier: wide({ icon: person() }),
  '2_plaiers': wide({ icon: twoPersons(), tone: TONES.blue }),
  'MENU-002': wide({ icon: ICONS.settings, tone: TONES.amber }),
  plaier_a: wide({ icon: helpedPerson() }),
  play: half({ icon: ICONS.play }),
  'Back-001': half({ icon: ICONS.back, tone: TONES.blue }),
  home_copy: small({ icon: ICONS.home, tone: TONES.blue }),
  sound: small({ icon: ICONS.sound, tone: TONES.blue }),
  sounds_off: small({ icon: ICONS.mute, tone: TONES.grey }),
  yes: small({ icon: ICONS.check }),
  no: small({ icon: ICONS.close, tone: TONES.red }),
  save: half({ icon: store(true) }),
  load_a: half({ icon: store(false), tone: TONES.blue }),
  arrowBot1_copy: plain(74, 74, { icon: pointer(-1), tone: TONES.blue }),
  arrowUp1_copy: plain(74, 74, { icon: pointer(1), tone: TONES.blue }),
  menu_1: plain(82, 82, { icon: ICONS.pause, tone: TONES.amber }),
  undo_1: plain(82, 82, { icon: undo(), tone: TONES.blue }),
  a2: colourButton('white'),
  a3: colourButton('black'),
  RollDiceBtn: loaded(190, 118, { tone: TONES.green }, dice, 9),
  x2Btn: loaded(112, 102, { tone: TONES.amber, corner: 0.3 }, () => [cubePart('×2', 0.52)], 10),
};
