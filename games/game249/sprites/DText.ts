import type { DisplayWorld } from './DisplayWorld.ts';
import { getBase } from './frame-groups.ts';
import { TO_Object } from './TO_Object.ts';

const DEFAULT_CHAR = 63;
const [FIRST_CHAR, LAST_CHAR] = [32, 160];
/** Characters after this one take up space, but the font has no picture for them. */
const LAST_PICTURE = 127;
/** Width of a letter at scale 1. */
const ADVANCE = 8;
const LINE = 13;

/** Lines of letters that follow an anchor sprite. */
export class DText {
  static readonly LEFT = 0;
  static readonly RIGHT = 1;
  static readonly CENTER = 2;

  private textList: TO_Object[] = [];

  constructor(
    private readonly world: DisplayWorld,
    /** The sprite that the text follows. It needn't be visible. */
    readonly anchor: TO_Object,
  ) {}

  getText(text: string): void {
    this.draw(text, 0, 0, DText.CENTER);
  }

  /** `x` and `y` are relative to the anchor. */
  draw(text: string, x = 0, y = 0, alignment = DText.CENTER): void {
    const scale = this.anchor.myScaleX;
    for (const line of text.split('\n')) {
      const width = line.length * Math.floor(ADVANCE * scale);
      const start = { [DText.LEFT]: x, [DText.RIGHT]: x - width }[alignment] ?? x - Math.floor(width / 2);
      this.line(line, start, y);
      y += LINE * Math.floor(scale);
    }
  }

  deleteLets(): void {
    for (const letter of this.textList) this.world.safeRemoveActor(letter);
    this.textList = [];
  }

  private line(line: string, x: number, y: number): void {
    for (let i = 0; i < line.length; i++) {
      const code = line.charCodeAt(i);
      const letter = new TO_Object(x, y, 0, 0, getBase('bitmapFont'), 0, 5000, 1, 1, this.anchor);
      const sign = code < FIRST_CHAR || code > LAST_CHAR ? DEFAULT_CHAR : code;
      letter.animFrame = sign > LAST_PICTURE ? 0 : sign - FIRST_CHAR;
      this.textList.push(this.world.add(letter));
      x += ADVANCE * this.anchor.myScaleX;
    }
  }
}
