import type { Container, Texture } from 'pixi.js';
import { cutSheet, type Place } from '../../platform/sheet.ts';
import { getSprite, main, settings } from './globals.ts';
import { createBitmap } from './motion/sprites.ts';

/** The surroundings are drawn at half their size. */
const AROUND_SCALE = 2;
/** The parts of the surroundings reach under the background's edge, or a gap might be seen. */
const OVERLAP = 1;

let last: [picture: string, surroundings?: string] | undefined;

/**
 * A screen's background. Tall phones and wide windows show more than the canvas: there lie its surroundings, a picture
 * with the canvas in its middle, or, without them, the background itself, enlarged and darkened.
 */
export function addBackground(parent: Container, picture: string, surroundings?: string): void {
  last = [picture, surroundings];
  const background = getSprite(picture);
  main().display?.setBackdrop(surroundings ? null : background);
  if (surroundings) addSurroundings(parent, getSprite(surroundings));
  parent.addChild(createBitmap(background));
}

/** The place that was shown last, for what comes between two screens. */
export function repeatBackground(parent: Container): void {
  if (last) addBackground(parent, ...last);
}

function addSurroundings(parent: Container, around: Texture): void {
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
  const { width: w, height: h } = around;
  // The background hides the middle: to draw that too would cost a slow phone as much as the background itself.
  const left = (w - CANVAS_WIDTH / AROUND_SCALE) / 2 + OVERLAP;
  const top = (h - CANVAS_HEIGHT / AROUND_SCALE) / 2 + OVERLAP;
  const parts: Record<string, Place> = {
    left: [0, 0, left, h],
    right: [w - left, 0, left, h],
    top: [left, 0, w - 2 * left, top],
    bottom: [left, h - top, w - 2 * left, top],
  };
  for (const [name, texture] of Object.entries(cutSheet(around, parts))) {
    const [x, y] = parts[name]!;
    const part = parent.addChild(createBitmap(texture));
    part.scale.set(AROUND_SCALE);
    part.position.set(CANVAS_WIDTH / 2 + (x - w / 2) * AROUND_SCALE, CANVAS_HEIGHT / 2 + (y - h / 2) * AROUND_SCALE);
  }
}
