/**
 * Functions that draw buttons, windows and letters: thick parts with a dark outline, lit from the upper left.
 * `npm run art -- samples interface.ts` draws examples.
 *
 * Finished pictures for recipes. They have exactly the given size, and nothing is cut off:
 * - `buttonPicture(w, h, { tone: TONES.blue, icon: ICONS.play, label, state })`  a button
 * - `wordPicture(text, w, h, MESSAGE.gold)`              a message
 * - `thingPicture(coin, w, h)`                           star, coin, heart, clock, and the equipment of `props.ts`
 * - `digitFrames(w, h)`                                  digits for a counter, one frame each
 * - `fitted(w, h, paint)`                                the drawing of `paint`, as large as the picture allows
 * - `drawing(w, h, paint, unit)`                         the same without scaling, from the upper left corner
 * - `drawn(w, h, paint)`, `moulded({ w, h }, look)`, `worded(text, w, h, look)`   drawing, button and word for an atlas
 * - `loadingBoard`, `loadingSign`, `moreGamesButton` of `loading.ts`   first pictures of the canvas studio's games
 * - `enlarged(drawing(…))`                               any of these for a canvas game, which phones show enlarged
 *
 * Parts to draw on a `Paper`, in units: `button`, `panel`, `plate`, `barSlot`, `barFill`, `capsule`, `numberSlot`,
 * `word`, `label`, `print`, the things and the equipment. A `Place` is [x, y, scale, turn].
 * For a new thing, give `solid` a shape from `path.ts`. For a new slot, give the shape to `hollow`. For new words, call
 * `glyphs`, then `letters`.
 */
export * from './atlas-frames.ts';
export * from './button.ts';
export * from './digits.ts';
export * from './hollow.ts';
export type { Icon } from './icons.ts';
export * as ICONS from './icons.ts';
export * from './letter.ts';
export * from './palette.ts';
export * from './paper.ts';
export * from './path.ts';
export * from './props.ts';
export * from './rays.ts';
export * from './relief.ts';
export * from './solid.ts';
export * from './text.ts';
export * from './things.ts';
export * from './titles.ts';
export type { Tone } from './tones.ts';
export * as TONES from './tones.ts';
export * from './window.ts';
export * from './words.ts';
