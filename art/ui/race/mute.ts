import { grid } from '../../recipe.ts';
import { buttonPicture, enlarged, ICONS, TONES } from '../index.ts';

/** The sound button of drag races, for sound on and off. */
export const muteButton = (size: number) =>
  grid({
    file: `images/mute_${size}x${size}.png`,
    w: size,
    h: size,
    columns: 2,
    frames: [
      enlarged(buttonPicture(size, size, { icon: ICONS.sound, tone: TONES.blue })),
      enlarged(buttonPicture(size, size, { icon: ICONS.mute, tone: TONES.grey })),
    ],
  });
