import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  arrow,
  type ButtonLook,
  button,
  buttonPicture,
  drawing,
  ICONS,
  label,
  type Paper,
  pausedPlate,
  TONES,
  target,
} from '../../../art/ui/index.ts';
import { balloons } from './parts/balloons.ts';
import { shown } from './parts/frame.ts';
import { map } from './parts/signs.ts';

/** A button that fills its frame. */
const full = (w: number, h: number, look: ButtonLook): AtlasFrame => shown(w, h, buttonPicture(w, h, look));

/** A button for the edge of the screen. It is smaller than its frame, because frames at the edge overlap each other. */
const corner = (w: number, h: number, look: ButtonLook): AtlasFrame =>
  shown(
    w,
    h,
    drawing(w, h, (paper) => button(paper, w / 2, h / 2 - 1, { w: 54, h: 54 }, look)),
  );

/** The button for one of the two game modes, with a picture and its name. */
const mode = (w: number, h: number, name: string, look: ButtonLook, thing: (paper: Paper) => void): AtlasFrame =>
  shown(
    w,
    h,
    drawing(w, h, (paper) => {
      button(paper, w / 2, h / 2 - 3, { w: w - 12, h: h - 20 }, { corner: 0.24, dish: 0.3, ...look });
      thing(paper);
      label(paper, name, w / 2, h - 37, { size: 25 });
    }),
  );

export default [
  atlas({
    file: 'images/uiButs.webp',
    quality: 90,
    trim: false,
    frames: {
      infoBut: corner(58, 64, { icon: ICONS.info, tone: TONES.blue }),
      muteBut1: corner(65, 66, { icon: ICONS.mute, tone: TONES.grey }),
      muteBut0: corner(63, 65, { icon: ICONS.sound, tone: TONES.blue }),
      playBut1: mode(170, 132, 'CHALLENGE', { tone: TONES.amber }, (paper) => balloons(paper, 85, 54, 0.86)),
      moreGamesBut: full(137, 82, { icon: ICONS.more, tone: TONES.blue }),
      mapBut: full(137, 82, { icon: map(), tone: TONES.blue }),
      backBut: full(96, 58, { icon: ICONS.back, tone: TONES.blue }),
      pauseBut: corner(64, 68, { icon: ICONS.pause, tone: TONES.amber }),
      resetBut: full(96, 81, { icon: ICONS.bin, tone: TONES.red }),
      nextBut: full(136, 83, { icon: ICONS.play }),
      restart0But: full(136, 98, { icon: ICONS.restart }),
      restart1But: full(136, 98, { icon: ICONS.restart, tone: TONES.amber }),
      quitBut: full(137, 87, { icon: ICONS.home, tone: TONES.blue }),
      playBut0: mode(159, 144, 'LEVELS', {}, (paper) => {
        target(paper, [79, 56, 0.8]);
        arrow(paper, [105, 37, 0.56, Math.PI - 0.62], 92, false);
      }),
      pausedPlate: shown(
        290,
        84,
        drawing(290, 84, (paper) => pausedPlate(paper, 145, 40)),
      ),
    },
  }),
] satisfies Recipe[];
