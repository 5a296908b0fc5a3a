/**
 * The interface and lettering kit: thick satin parts with a dark ink contour, lit from the upper left.
 * `npm run art -- samples interface.ts` draws it on one sheet.
 *
 * Finished pictures for recipes, in exactly the size asked for, nothing cut:
 * - `buttonPicture(w, h, { tone: TONES.blue, icon: ICONS.play, label, state })`  every button
 * - `wordPicture(text, w, h, MESSAGE.gold)`              a message
 * - `thingPicture(coin, w, h)`                           star, coin, heart, clock, and the gear of `props.ts`
 * - `digitFrames(w, h)`                                  digits for a counter, one frame each
 * - `fitted(w, h, paint)`                                whatever `paint` draws, as large as it fits
 * - `drawing(w, h, paint, unit)`                         the same without fitting, from the upper left corner
 * - `drawn(w, h, paint)`, `moulded({ w, h }, look)`, `worded(text, w, h, look)`   the same three as pictures of an atlas
 * - `loadingBoard`, `loadingSign`, `moreGamesButton` of `loading.ts`   what the canvas studio's games load first
 * - `enlarged(drawing(…))`                               any of these for a canvas game, which phones show enlarged
 *
 * Parts to draw on a `Paper`, in units: `button`, `panel`, `plate`, `barSlot`, `barFill`, `capsule`, `numberSlot`,
 * `word`, `label`, `print`, the things and the gear. A `Place` is [x, y, scale, turn].
 * New things: give `solid` a shape from `path.ts` (a slot: `hollow`); new words: `glyphs`, bent, then `letters`.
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
