import { newCanvas } from '../../../art/base/canvas.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { strip } from '../../../art/strip.ts';
import { cornerSwitches, drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import { type ButtonLook, buttonPicture, cut, ICONS, moved, roundRect, TONES, union } from '../../../art/ui/index.ts';
import { LOGO, studioOnDark } from '../../../art/ui/studio-mark.ts';
import { BOX, box, LEVEL_BOARD, levelBoard } from './parts/box.ts';
import { LARGE, SMALL } from './parts/buttons.ts';
import { playersCard } from './parts/cards.ts';

const MODE = { w: 420, h: 160 };
const CARD = { w: 410, h: 330 };
const LEVEL = { w: 186, h: 134 };

/**
 * Empty pixels to the right of a level button and above it, because the game writes the level's number a little off the
 * middle.
 */
const LEVEL_MARGIN = 14;
const LEVEL_DROP = 7;
const level = (look: ButtonLook) => async () => {
  const [canvas, g] = newCanvas(LEVEL.w + LEVEL_MARGIN, LEVEL.h + LEVEL_DROP);
  g.drawImage(await buttonPicture(LEVEL.w, LEVEL.h, { corner: 0.27, dish: 0.5, ...look })(), 0, LEVEL_DROP);
  return canvas;
};

const bin = () =>
  union(
    cut(roundRect(-25, -16, 50, 56, 9), roundRect(-13, -4, 7, 32, 3.5), roundRect(6, -4, 7, 32, 3.5)),
    roundRect(-33, -32, 66, 12, 5),
    roundRect(-12, -42, 24, 12, 5),
  );

export default [
  // Pictures of the title screen, and of the panels that open over it.
  atlas({
    file: 'sprites/menu.webp',
    trim: false,
    quality: 90,
    frames: {
      friendly_mode: moulded(MODE, { label: 'FRIENDLY', labelSize: 0.4 }),
      tournament_mode: moulded(MODE, { tone: TONES.amber, label: 'TOURNAMENT', labelSize: 0.4 }),
      but_info: moulded(SMALL, { tone: TONES.blue, icon: ICONS.info }),
      but_delete_save: moulded(SMALL, { tone: TONES.red, icon: bin }),
      but_exit: moulded(SMALL, { tone: TONES.red, icon: ICONS.close }),
      ...cornerSwitches(SMALL),
      msg_box: drawn(BOX.w, BOX.h, box),
      tvw_logo: { ...LOGO, draw: studioOnDark },
      but_yes_big: moulded(LARGE, { icon: ICONS.check }),
      but_no_big: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
    },
  }),
  // Pictures for the choice of players, and for the choice of a level.
  atlas({
    file: 'sprites/choice.webp',
    trim: false,
    quality: 90,
    frames: {
      but_p1: { ...CARD, draw: playersCard(CARD.w, CARD.h, 1) },
      but_p2: { ...CARD, draw: playersCard(CARD.w, CARD.h, 2) },
      skip_arrow: moulded({ w: 90, h: 140 }, { tone: TONES.blue, icon: ICONS.play }),
      skip_arrow_left: moulded({ w: 90, h: 140 }, { tone: TONES.blue, icon: moved(ICONS.play(), 0, 0, 1, Math.PI) }),
      level_board: drawn(LEVEL_BOARD.w, LEVEL_BOARD.h, levelBoard),
      but_level: strip({
        w: LEVEL.w + LEVEL_MARGIN,
        h: LEVEL.h + LEVEL_DROP,
        frames: [level({ tone: TONES.green }), level({ state: 'off' })],
      }),
    },
  }),
] satisfies Recipe[];
