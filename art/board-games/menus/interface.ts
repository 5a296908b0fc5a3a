import { ICONS, INK, numberSlot, type Paper, panel, roundRect, TONES } from '../../ui/index.ts';
import { DIGITS } from './digits.ts';
import { brain, clockPart, player, robot } from './figures.ts';
import { drawn, type Frames, half, round, small, thing, wide } from './frames.ts';
import { hints, noHints, person, pointer, store, twoPersons, undo } from './signs.ts';

// Pictures that the screens of all board games share. The kit finds them by these names, so keep the odd spelling. The
// button that leads to the next screen is green.

const BUTTONS: Frames = {
  one_plaier: wide({ icon: person() }),
  '2_plaiers': wide({ icon: twoPersons(), tone: TONES.blue }),
  'MENU-002': half({ icon: ICONS.settings, tone: TONES.amber }),
  play: half({ icon: ICONS.play }),
  'Back-001': half({ icon: ICONS.back, tone: TONES.blue }),
  // Continues a paused game.
  resume: half({ icon: ICONS.play }),
  home_copy: small({ icon: ICONS.home, tone: TONES.blue }),
  plaier_a: half({ icon: hints(), tone: TONES.blue }),
  hints_off: half({ icon: noHints(), tone: TONES.blue }),
  sound: small({ icon: ICONS.sound, tone: TONES.blue }),
  sounds_off: small({ icon: ICONS.mute, tone: TONES.blue }),
  yes: small({ icon: ICONS.check }),
  no: small({ icon: ICONS.close, tone: TONES.red }),
  save: half({ icon: store(true), tone: TONES.blue }),
  load_a: half({ icon: store(false), tone: TONES.blue }),
  arrowBot1_copy: round(74, { icon: pointer(-1), tone: TONES.blue }),
  arrowUp1_copy: round(74, { icon: pointer(1), tone: TONES.blue }),
  menu_1: round(82, { icon: ICONS.pause, tone: TONES.amber }),
  undo_1: round(82, { icon: undo(), tone: TONES.blue }),
};

/** An empty window. Its frame ends `below` units above the lower edge of the picture. */
export const emptyWindow = (w: number, h: number, inside?: (paper: Paper) => void, below = 22) =>
  drawn(w, h, (paper) => {
    panel(paper, [9, 8, w - 18, h - 8 - below]);
    inside?.(paper);
  });

/**
 * A golden frame that marks the chosen button. Games stretch it, so each side looks the same along its whole length.
 */
const choice = drawn(108, 108, (paper) => {
  const g = paper.at();
  const ring = (inset: number, corner: number, fill: string) => {
    g.fillStyle = fill;
    g.fill(roundRect(inset, inset, 108 - 2 * inset, 108 - 2 * inset, corner));
  };
  ring(2, 36, INK);
  ring(5, 33, '#ffc02e');
  ring(7, 31, '#ffe27a');
});

const separator = drawn(420, 10, (paper) => {
  const g = paper.at();
  const fade = g.createLinearGradient(0, 0, 420, 0);
  for (const [at, alpha] of [
    [0, 0],
    [0.2, 0.5],
    [0.8, 0.5],
    [1, 0],
  ] as const)
    fade.addColorStop(at, `rgba(122,84,32,${alpha})`);
  g.fillStyle = fade;
  g.fillRect(0, 4, 420, 2);
  g.fillStyle = '#d9922e';
  g.translate(210, 5);
  g.rotate(Math.PI / 4);
  g.fillRect(-3.2, -3.2, 6.4, 6.4);
});

const clock = (part: 'face' | 'long' | 'short') => drawn(64, 64, (paper) => clockPart(paper, [32, 32, 0.62], part));

export const INTERFACE: Frames = {
  ...BUTTONS,
  ...DIGITS,
  choice,
  separatorH: separator,
  // The field for a number, between the arrows that change it.
  slot: drawn(100, 62, (paper) => numberSlot(paper, [3, 2, 94, 57])),
  // The buttons of this window cover a part of its lower frame.
  plashka_A: emptyWindow(400, 262, undefined, 58),
  plashka_Ba: emptyWindow(590, 540),
  plashka_Ba_1: drawn(556, 76, (paper) => {
    const g = paper.at();
    g.fillStyle = '#ffc94a';
    g.fill(roundRect(8, 4, 540, 68, 14));
  }),
  comp: thing(54, 54, robot),
  onePlaier1: thing(54, 54, player),
  ai_1: thing(56, 56, robot),
  a_b: thing(76, 56, (paper) => {
    player(paper, [-34, 0]);
    player(paper, [34, 0], ['#ffb9a0', '#f4513f', '#db3340'], '#a41f3c');
  }),
  brain: thing(80, 66, brain),
  clock_1: clock('face'),
  clock_2: clock('long'),
  clock_3: clock('short'),
};
