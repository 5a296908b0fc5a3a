import { mix } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { type ButtonLook, buttonPicture, TONES, type Tone } from '../../../../art/ui/index.ts';
import { type PictureName, pictureInfo } from '../../picture-list.ts';

/** The colours of a button under the mouse pointer. */
export const lit = (tone: Tone): Tone => ({
  ...tone,
  light: mix(tone.light, '#FFFFFF', 0.42),
  face: mix(tone.face, tone.light, 0.62),
  low: mix(tone.low, tone.light, 0.42),
});

/** A button's two frames: normal, and under the mouse pointer. */
export function buttonFrames(name: PictureName, look: ButtonLook): Draw[] {
  const { w, h } = pictureInfo(name);
  const { tone = TONES.green } = look;
  return [tone, lit(tone)].map((paint) => buttonPicture(w, h, { ...look, tone: paint }));
}
