import type { ColorSource, Container } from 'pixi.js';
import { cubic } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { settings, stage } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { seenArea } from '../sizing.ts';
import { GameText } from './GameText.ts';

const FALL = 0.5;
const STAY = 0.25;
const FLASH = 0.03;

interface FallingStyle {
  font: string;
  outline: { colour: string; width: number };
  /** Colours of a flashing text, one after another. */
  flashes: readonly ColorSource[];
}

/** Words that fall, or are hidden until they are shown again. */
interface Falling {
  layer: Layer;
  letters: GameText;
  height: number;
}

/** Short words that fall through the screen and stop in its middle for a moment, for example "GOAL!". */
export class FallingTexts {
  /** Number of flashes so far. All texts share it, so that a new text continues with the next colour. */
  private flash = 0;
  private readonly drawn = new Map<string, Falling>();

  constructor(private readonly style: FallingStyle) {}

  /** Draws words before they are needed, because drawing them during play would delay a frame. */
  prepare(words: string, size: number): Falling {
    const { font, outline } = this.style;
    const layer = new Layer();
    const text = { size, font, baseline: 'middle' } as const;
    // The outline keeps its colour while the letters above it flash.
    const rim = layer.addChild(new GameText(words, 0, 0, { ...text, outline }));
    const letters = layer.addChild(new GameText(words, 0, 0, text));
    layer.alpha = 0;
    const falling = { layer, letters, height: rim.height };
    this.drawn.set(`${size} ${words}`, falling);
    return falling;
  }

  /** Lets a text flash until the returned tween is stopped. */
  strobe(letters: Container, tweens: Tweens): Tween {
    return tweens.every(FLASH, () => {
      letters.tint = this.style.flashes[this.flash++ % this.style.flashes.length]!;
    });
  }

  show(words: string, size: number, strobes = false): void {
    const { layer, letters, height } = this.drawn.get(`${size} ${words}`) ?? this.prepare(words, size);
    const { tweens } = layer;
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    const { top, bottom } = seenArea();
    tweens.clear();
    stage().addChild(layer);
    layer.alpha = 1;
    layer.position.set(CANVAS_WIDTH / 2, top - height);
    letters.tint = 0xffffff;
    const flashing = strobes ? this.strobe(letters, tweens) : undefined;
    tweens.to(layer, { y: CANVAS_HEIGHT / 2 }, FALL, { ease: cubic.out });
    tweens.after(FALL + STAY, () =>
      tweens.to(layer, { y: bottom + height }, FALL, {
        ease: cubic.in,
        done: () => {
          flashing?.stop();
          layer.alpha = 0;
        },
      }),
    );
  }
}
