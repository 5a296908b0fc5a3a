import { colourButton, type Frames, loaded, wide } from '../../../../art/board-games/menus/frames.ts';
import { ICONS, TONES } from '../../../../art/ui/index.ts';
import { chain, dieShowing, move, type Part, planView, shadowGround, turnY } from '../../../../art/world/index.ts';
import { checkerFrom, cubePart, type Side } from './pieces.ts';

/**
 * Pieces on a button. In the tilted view, tall pieces seem too far up, so `lift` moves them down by this many game
 * units.
 */
const onCap = (pieces: () => Part[], w: number, h: number, lift: number) => (k: number) =>
  planView([...pieces(), shadowGround(4, 0.55)], w * k, h * k, {
    unit: 100 * k,
    origin: [(w / 2) * k, (h / 2 + lift) * k],
    tilt: 0.35,
    fine: 2,
  });

const colour = (side: Side) => colourButton(onCap(() => [checkerFrom(1, side, 0.29)], 110, 96, 6));

const dice = (): Part[] => [
  dieShowing(5, 0.46, chain(move(-0.32, 0.23, 0.02), turnY(0.22))),
  dieShowing(3, 0.46, chain(move(0.3, 0.23, -0.04), turnY(-0.3))),
];
const doubling = onCap(() => [cubePart('×2', 0.52)], 112, 102, 10);

export const BUTTONS: Frames = {
  // Wide, because the settings button is alone in its row.
  'MENU-002': wide({ icon: ICONS.settings, tone: TONES.amber }),
  a2: colour('white'),
  a3: colour('black'),
  RollDiceBtn: loaded(190, 118, { tone: TONES.green }, onCap(dice, 190, 118, 9)),
  x2Btn: loaded(112, 102, { tone: TONES.amber, corner: 0.3 }, doubling),
  // The switch for the doubling cube on the screen before a match.
  x2Switch: loaded(112, 102, { tone: TONES.blue, corner: 0.3 }, doubling),
};
