import type { Frame } from './rules/atlas.ts';
import * as sponsor from './sponsor.ts';
import { drawAtUnits, drawNumber, drawOverlay, renderBalken } from './view/overlay.ts';
import { drawScaled, drawSprite, drawTurned, render_HQsprite } from './view/sprite-drawing.ts';

type Context = CanvasRenderingContext2D;
type Place = [x: number, y: number, anchorX?: number, anchorY?: number, clipY?: number];
type Item = [x: number, y: number, scale: number, alignment?: number];

/**
 * Functions with which scripts of the page draw. Most draw on the game's front canvas, some on a canvas that the script
 * passes. The image that a script passes is ignored, because the game knows the file of each frame.
 */
export const drawing = (front: Context) => ({
  render_UIAnzeige: (frame: Frame, ...values: [...Item, scaleX?: number, scaleY?: number]) =>
    drawOverlay(front, frame, ...values),
  renderAnzeigeItem: (frame: Frame, place: Item) => drawOverlay(front, frame, ...place),
  render_UISprite: (frame: Frame, x: number, y: number, scale: number) => drawAtUnits(front, frame, x, y, scale),
  zahlwert_rendern: (value: number, place: Parameters<typeof drawNumber>[2], text?: string) =>
    drawNumber(front, value, place, text),
  renderBalken: (frame: Frame, place: readonly [x: number, y: number, scale: number]) =>
    renderBalken(front, frame, place),

  render_sprite: (_: unknown, frame: Frame, scale: number, ...place: Place) =>
    drawSprite(front, frame, scale, ...place),
  render_sprite_scaled: (_: unknown, frame: Frame, scaleW: number, scaleH: number, ...place: Place) =>
    drawScaled(front, frame, scaleW, scaleH, ...place),
  render_HQsprite: (_: unknown, frame: Frame, scale: number, ...place: Place) =>
    render_HQsprite(front, frame, scale, ...place),
  render_sprite_ctx: (context: Context, _: unknown, frame: Frame, scale: number, ...place: Place) =>
    drawSprite(context, frame, scale, ...place),
  render_RotSprite: (
    context: Context,
    _: unknown,
    ...values: Parameters<typeof drawTurned> extends [Context, ...infer Rest] ? Rest : never
  ) => drawTurned(context, ...values),

  sponsor_zeigeLogoStart: () => sponsor.sponsor_zeigeLogoStart(front),
  sponsor_zeigeLogoAbrechnung: () => sponsor.sponsor_zeigeLogoAbrechnung(front),
});
