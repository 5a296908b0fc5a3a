import { Container, type Texture } from 'pixi.js';
import { cutSheet, type Place } from '../../platform/sheet.ts';
import { getSprite, liveScreens, main, type Screen, settings } from './globals.ts';
import { createBitmap } from './motion/sprites.ts';
import { seenArea } from './sizing.ts';

/** Canvas units per pixel of the picture around the canvas. */
const AROUND_SCALE = 2;
/** Pixels of that picture that lie under the background's edge. Without them there might be a gap. */
const OVERLAP = 1;

let last: [picture: string, surroundings?: string, seenWidth?: number] | undefined;

/**
 * Adds a screen's background. Tall phones and wide windows show more than the canvas. They show `surroundings` there, a
 * picture with the canvas in its middle. Without that picture, they show the background itself, enlarged and darkened.
 * Narrow windows cut off the sides of the canvas. If `seenWidth` is given, the background shrinks until this part of
 * its width fits into the window.
 */
export function addBackground(parent: Container, picture: string, surroundings?: string, seenWidth?: number): void {
  last = [picture, surroundings, seenWidth];
  if (seenWidth) parent = parent.addChild(new FittedPlace(seenWidth));
  const background = getSprite(picture);
  main().display?.setBackdrop(surroundings ? null : background);
  if (surroundings) addSurroundings(parent, getSprite(surroundings));
  parent.addChild(createBitmap(background));
}

/** Adds the last background again, for the time between two screens. */
export function repeatBackground(parent: Container): void {
  if (last) addBackground(parent, ...last);
}

class FittedPlace extends Container implements Screen {
  constructor(private readonly seenWidth: number) {
    super();
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    this.pivot.set(CANVAS_WIDTH / 2, CANVAS_HEIGHT / 2);
    this.position.copyFrom(this.pivot);
    liveScreens.add(this);
    this.refreshButtonPos();
  }

  refreshButtonPos(): void {
    const { left, right } = seenArea();
    this.scale.set(Math.min(1, (right - left) / this.seenWidth));
  }

  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    liveScreens.delete(this);
    super.destroy(options);
  }
}

function addSurroundings(parent: Container, around: Texture): void {
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
  const { width: w, height: h } = around;
  // The middle is left out, because the background hides it. Drawing it would cost a slow phone a lot of time.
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
