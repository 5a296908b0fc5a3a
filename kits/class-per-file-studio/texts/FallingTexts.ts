import type { ColorSource } from 'pixi.js';
import { cubic } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { seenArea } from '../sizing.ts';
import { GameText } from './GameText.ts';

const FALL = 0.5;
const STAY = 0.25;
const FLASH = 0.03;

interface FallingStyle {
  font: string;
  outline: { colour: string; width: number };
  /** What a strobing text flashes in, one after the other. */
  flashes: readonly ColorSource[];
}

/** Short words that fall through the screen and stop in its middle for a moment: "GOAL!". */
export class FallingTexts {
  /** Shared by all: a text flashes on from where the last one ended. */
  private flash = 0;

  constructor(private readonly style: FallingStyle) {}

  show(words: string, size: number, strobes = false): void {
    const { font, outline, flashes } = this.style;
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    const layer = new Layer();
    const { tweens } = layer;
    const text = { size, font, baseline: 'middle' } as const;
    // The rim stays as it is while the letters above it flash.
    const rim = layer.addChild(new GameText(words, 0, 0, { ...text, outline }));
    const letters = layer.addChild(new GameText(words, 0, 0, text));
    const { top, bottom } = seenArea();
    layer.position.set(CANVAS_WIDTH / 2, top - rim.height);
    if (strobes)
      tweens.every(FLASH, () => {
        letters.tint = flashes[this.flash++ % flashes.length]!;
      });
    tweens.to(layer, { y: CANVAS_HEIGHT / 2 }, FALL, { ease: cubic.out });
    tweens.after(FALL + STAY, () =>
      tweens.to(layer, { y: bottom + rim.height }, FALL, { ease: cubic.in, done: () => layer.remove() }),
    );
  }
}
