import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  button,
  buttonPicture,
  coin,
  drawing,
  enlarged,
  ICONS,
  label,
  TONES,
} from '../../../art/ui/index.ts';
import { muteButton } from '../../../art/ui/race/mute.ts';
import { cell, choice, tab } from './parts/choices.ts';

const frame = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw: enlarged(draw) });
const full = (w: number, h: number, look: ButtonLook) => frame(w, h, buttonPicture(w, h, look));
const tool = (label: string) => full(168, 56, { label, tone: TONES.blue });

/** The button that starts a race stands out on every screen. */
const raceBut = drawing(140, 122, (paper) =>
  button(paper, 70, 58, { w: 130, h: 102 }, { tone: TONES.green, label: 'RACE', labelSize: 0.43, corner: 0.44 }),
);

/** The game writes the price below the word. */
const sellBut = drawing(155, 77, (paper) => {
  button(paper, 89, 36, { w: 118, h: 60 }, { tone: TONES.amber, corner: 0.26 });
  label(paper, 'SELL', 42, 24, { size: 20, align: 'left' });
  coin(paper, [128, 36, 0.3]);
});

const GEARS = ['ENGINE', 'GEARS', 'GRIP', 'WEIGHT', 'NITRO'] as const;
const LOOKS = ['PAINT', 'RIMS', 'LIGHTS'] as const;
const tabs = (name: string, words: readonly string[], isOn: boolean): Record<string, AtlasFrame> =>
  Object.fromEntries(
    words.map((word, i) => {
      const [w, h] = isOn ? [133, 59] : [138, 51];
      return [`${name}${i}`, frame(w, h, tab(w, h, word, isOn))];
    }),
  );

export default [
  atlas({
    file: 'images/uiButs.webp',
    trim: false,
    quality: 88,
    frames: {
      creditsBut: full(130, 56, { icon: ICONS.info, tone: TONES.blue }),
      moreGamesBut: full(130, 56, { icon: ICONS.more, tone: TONES.blue }),
      garageBut: tool('GARAGE'),
      raceBut: frame(140, 122, raceBut),
      shopBut: tool('SHOP'),
      upgradeBut: tool('UPGRADE'),
      customiseBut: tool('PAINT'),
      leftBut: full(46, 74, { icon: ICONS.back, tone: TONES.amber, corner: 0.36 }),
      rightBut: full(46, 74, { icon: ICONS.forward, tone: TONES.amber, corner: 0.36 }),
      backBut: full(130, 56, { icon: ICONS.back, tone: TONES.blue }),
      buyBut: full(218, 99, { label: 'BUY' }),
      ...tabs('upgradeTabOff', GEARS, false),
      ...tabs('customiseTabOff', LOOKS, false),
      ...tabs('upgradeTabOn', GEARS, true),
      ...tabs('customiseTabOn', LOOKS, true),
      careerOffBut: frame(139, 114, choice(139, 114, 'CAREER', ICONS.trophy, false)),
      careerOnBut: frame(146, 120, choice(146, 120, 'CAREER', ICONS.trophy, true)),
      quickRaceOffBut: frame(139, 114, choice(139, 114, 'QUICK', ICONS.next, false)),
      quickRaceOnBut: frame(146, 120, choice(146, 120, 'QUICK', ICONS.next, true)),
      easyOnBut: frame(84, 93, choice(84, 93, 'EASY', 1, true)),
      mediumOnBut: frame(84, 93, choice(84, 93, 'FAST', 2, true)),
      hardOnBut: frame(84, 93, choice(84, 93, 'HARD', 3, true)),
      easyOffBut: frame(78, 87, choice(78, 87, 'EASY', 1, false)),
      mediumOffBut: frame(78, 87, choice(78, 87, 'FAST', 2, false)),
      hardOffBut: frame(78, 87, choice(78, 87, 'HARD', 3, false)),
      clearDataBut: full(168, 56, { icon: ICONS.bin, label: 'RESET', tone: TONES.red }),
      customiseButOn: frame(93, 93, cell(93, true)),
      customiseButOff: frame(87, 87, cell(87, false)),
      sellBut: frame(155, 77, sellBut),
      restartBut: full(168, 56, { icon: ICONS.restart, label: 'AGAIN', tone: TONES.amber }),
      quitBut: full(130, 56, { icon: ICONS.home, tone: TONES.blue }),
      continueBut: full(168, 56, { icon: ICONS.play, label: 'GO ON' }),
    },
  }),
  muteButton(59),
] satisfies Recipe[];
