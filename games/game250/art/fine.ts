import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { capsule, drawn, ICONS, moulded, panel, TONES } from '../../../art/ui/index.ts';
import { fineBallFrames } from './parts/balls.ts';
import { blades, GRASS } from './parts/pitch.ts';
import { title } from './parts/words.ts';

// Pictures with more pixels than in the main sheet: lettering, plates, and the ball near the camera.

/** A dark plate for a caption and a number. It is `w` × `h` units of the overlay, with four pixels per unit. */
const plate = (w: number, h: number): AtlasFrame =>
  drawn(4 * w, 4 * h, (paper) => capsule(paper, [2.4, 2.4, w - 4.8, h - 6], 0.3), 4);

const speaker = (off: boolean): AtlasFrame =>
  moulded({ w: 112, h: 112 }, { tone: TONES.blue, icon: off ? ICONS.mute : ICONS.sound });

export default [
  atlas({
    file: 'images/fine.webp',
    trim: false,
    quality: 88,
    frames: {
      ...fineBallFrames,
      gras_dunkel: { w: 640, h: 240, draw: () => blades(640, 240, GRASS.dark) },
      gras_hell: { w: 640, h: 240, draw: () => blades(640, 240, GRASS.light) },
      title: { w: 760, h: 500, draw: title(760, 500) },
      plate: plate(66, 35),
      plate_wide: plate(74, 35),
      sound: speaker(false),
      sound_off: speaker(true),
      board: drawn(
        800,
        1000,
        (paper) => panel(paper, [10, 10, 180, 222], { board: 'dark', corner: 20, frameWidth: 8 }),
        4,
      ),
    },
  }),
] satisfies Recipe[];
