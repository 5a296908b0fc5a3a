import { CanvasTextGenerator, CanvasTextMetrics, Container, Sprite, type Texture } from 'pixi.js';
import { cutGrid } from '../../../platform/sheet.ts';
import { drawTexture } from '../motion/sprites.ts';
import { GameText, SIDES, type TextOptions } from './GameText.ts';

const CHARACTERS = '0123456789.-';

/** Pictures of the characters in numbers, all in one texture. */
interface Digits {
  frames: Texture[];
  widths: readonly number[];
  /** The place in its frame where a character begins, on the line that it stands on. */
  origin: { x: number; y: number };
  /** How much wider a text is than its characters, because of its outline and shadow. */
  rim: number;
}

/** Drawn once, and used until the page closes. */
const drawn = new Map<string, Digits>();

/** A word with a number that changes during play. Its digits are pictures, because drawing texts delays a frame. */
export class NumberText extends Container {
  private readonly word: GameText;
  private readonly wordWidth: number;
  private readonly digits: Digits;
  private readonly places: Sprite[] = [];
  private readonly side: number;

  constructor(word: string, x: number, y: number, { align = 'center', ...options }: TextOptions) {
    super();
    this.position.set(x, y);
    this.side = SIDES[align];
    this.word = this.addChild(new GameText(word, 0, 0, { ...options, align: 'left' }));
    this.wordWidth = CanvasTextMetrics.measureText(word, this.word.style).maxLineWidth;
    const key = JSON.stringify([options, this.word.resolution]);
    this.digits = drawn.get(key) ?? drawDigits(options);
    drawn.set(key, this.digits);
    this.setNumber(0);
  }

  /** A number that is passed as text keeps its decimal places: "1.0". */
  setNumber(value: number | string): void {
    const { word, wordWidth, digits, places } = this;
    const shown = [...String(value)].map((character) => CHARACTERS.indexOf(character)).filter((index) => index >= 0);
    const width = shown.reduce((sum, index) => sum + digits.widths[index]!, wordWidth + digits.rim);
    word.x = -this.side * width;
    let x = word.x + wordWidth;
    while (places.length < shown.length) places.push(this.addChild(new Sprite()));
    places.forEach((place, i) => {
      const index = shown[i];
      // Changing `visible` would make the renderer build the whole scene again.
      place.alpha = index === undefined ? 0 : 1;
      if (index === undefined) return;
      place.texture = digits.frames[index]!;
      place.pivot.copyFrom(digits.origin);
      place.x = x;
      x += digits.widths[index]!;
    });
  }
}

/** Draws each character on a line of its own, and cuts the lines apart. */
function drawDigits(options: TextOptions): Digits {
  const lineHeight = 2 * options.size;
  const lines = new GameText([...CHARACTERS].join('\n'), 0, 0, { ...options, align: 'left', lineHeight });
  const { text, style, resolution, pivot } = lines;
  const { width, maxLineWidth, lineWidths } = CanvasTextMetrics.measureText(text, style);
  const { canvasAndContext, frame } = CanvasTextGenerator.getCanvasAndContext({ text, style, resolution });
  const copy = (canvas: CanvasRenderingContext2D) => {
    canvas.resetTransform();
    canvas.drawImage(canvasAndContext.canvas as HTMLCanvasElement, 0, 0);
  };
  const whole = drawTexture(frame.width / resolution, frame.height / resolution, copy, resolution);
  CanvasTextGenerator.returnCanvasAndContext(canvasAndContext);
  const digits = {
    frames: cutGrid(whole, whole.width, lineHeight, CHARACTERS.length),
    widths: lineWidths,
    // x is the left edge of the outline, as it is for the word before the number.
    origin: { x: style.padding, y: style.padding + pivot.y },
    rim: width - maxLineWidth,
  };
  lines.destroy();
  return digits;
}
