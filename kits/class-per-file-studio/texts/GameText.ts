import { CanvasTextMetrics, Text, type TextStyleOptions } from 'pixi.js';
import { globals, settings } from '../globals.ts';
import { fitCanvas } from '../sizing.ts';

export interface TextOptions {
  size: number;
  font?: string;
  colour?: string;
  align?: 'left' | 'center' | 'right';
  /** The part of the first line that lies at y: the line that letters stand on, or the middle of the letters. */
  baseline?: 'alphabetic' | 'middle';
  /** Lines are at most this wide. */
  wrap?: number;
  lineHeight?: number;
  outline?: { colour: string; width: number };
  /** Colour of the shadow. It lies straight below the text, at a distance of the outline's width. */
  shadow?: string;
}

export const SIDES = { left: 0, center: 0.5, right: 1 };

/** A text at (x, y), aligned as the options say. Change its words with `setText`, which keeps them aligned. */
export class GameText extends Text {
  constructor(
    text: string,
    x: number,
    y: number,
    private readonly options: TextOptions,
  ) {
    const { size, font, colour = '#fff', align = 'center', wrap, lineHeight, outline, shadow } = options;
    const style: TextStyleOptions = {
      fontFamily: font ?? settings().PRIMARY_FONT,
      fontSize: size,
      fill: colour,
      align,
      lineHeight: lineHeight ?? Math.round(size * 1.15),
      padding: Math.ceil(size / 4),
      ...(wrap ? { wordWrap: true, wordWrapWidth: wrap } : {}),
      ...(outline ? { stroke: { color: outline.colour, width: outline.width, join: 'round' } } : {}),
      ...(shadow ? { dropShadow: { color: shadow, alpha: 1, angle: Math.PI / 2, distance: outline?.width ?? 2 } } : {}),
    };
    super({ text, style, resolution: sharpness() });
    this.anchor.x = SIDES[align];
    this.position.set(x, y);
    this.settle();
  }

  setText(text: string): void {
    if (this.text === text) return;
    this.text = text;
    this.settle();
  }

  private settle(): void {
    const { fontProperties, lineHeight } = CanvasTextMetrics.measureText(this.text || ' ', this.style);
    const above = (this.options.outline?.width ?? 0) / 2 + Math.max(0, (lineHeight - fontProperties.fontSize) / 2);
    // The middle of capital letters is about a third of the font size above the line that they stand on.
    const middle = this.options.baseline === 'middle' ? this.options.size * 0.35 : 0;
    this.pivot.y = above + fontProperties.ascent - middle;
  }
}

/** Pixels per canvas unit: as many as the window shows, or would show if it filled the screen. */
function sharpness(): number {
  const display = globals.s_oMain?.display;
  if (!display) return 1;
  const scale = Math.max(display.view.scale, fitCanvas(screen.width, screen.height).scale);
  return Math.max(1, scale * display.renderer.resolution);
}
