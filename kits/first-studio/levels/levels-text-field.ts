/*
 * Turns a group of level elements into one element whose text can be set. On creation the group
 * takes the parts out of the level's list and puts itself in, and glyph elements are swapped for
 * fields that build their text from the frames' pictures. Setting the text writes it to the
 * editable fields and then lays out the parts from left to right, starting from the places and
 * widths remembered at creation.
 */
import { Container } from 'pixi.js';
import { BitmapBatch } from '../gfx/bitmap-batch.ts';
import { boxIn } from '../gfx/bounds.ts';
import { MovieClipExt } from './movie-clip-ext.ts';

/** Characters that a glyph element shows in its frames after the ten digits. */
const MARKS = ['x', '/', '-'];

/** A text made of pictures. It replaces a glyph element, which has one frame for each character. */
class LevelsEditableTextField extends Container {
  readonly centered: boolean;
  private readonly glyphs = new Map<string, BitmapBatch>();
  private readonly pool: BitmapBatch[] = [];
  /**
   * Width of the glyph element as placed in the level. Centred text is centred within it.
   */
  private readonly initWidth: number;
  private shown = '';

  constructor(readonly baseElement: MovieClipExt) {
    super();
    this.centered = baseElement.name.includes('_center');
    this.initWidth = baseElement.width;
    baseElement.framesList.forEach((frame, i) => {
      const glyph = frame.children[0];
      // Frames 0 to 9 stand for the digits, frame 10 for "x", 11 for "/" and 12 for "-".
      if (glyph instanceof BitmapBatch) this.glyphs.set(i < 10 ? String(i) : (MARKS[i - 10] ?? String(i)), glyph);
    });
    this.position.copyFrom(baseElement.position);
    baseElement.visible = false;
    baseElement.removeFromParent();
  }

  get text(): string {
    return this.shown;
  }
  set text(text: string) {
    if (text === this.shown) return;
    this.shown = text;
    this.updateText();
  }

  /** Characters without a picture are left out. */
  private updateText(): void {
    // Old pictures go to the pool and are reused, so a counter that changes often doesn't create
    // new ones each time.
    while (this.children.length) this.pool.push(this.removeChildAt(0) as BitmapBatch);
    let pen = 0;
    for (const character of this.shown) {
      const glyph = this.glyphs.get(character);
      if (!glyph) continue;
      const picture = this.addChild(this.pool.pop() ?? new BitmapBatch(glyph.batch));
      // A picture from the pool may still show another character.
      picture.changeImName(glyph.imName, glyph.batch);
      picture.scale.copyFrom(glyph.scale);
      picture.position.set(pen + glyph.x, glyph.y);
      // With a glyph 20 wide at x 2, the first picture stands at 2 and the second at 24.
      pen += picture.width + glyph.x;
    }
    // With an initial width of 60 and a pen at 44, the pictures move right by 8. Text wider than
    // the initial width spreads to both sides.
    if (this.centered) for (const picture of this.children) picture.x += (this.initWidth - pen) / 2;
  }
}

interface Part {
  el: Container;
  x: number;
  w: number;
}

const inOrder = (a: Container, b: Container) => Math.sign(a.x - b.x);

/** A group of elements. Those named "…_edit" show a text, and the elements to their right move when the text grows. */
export class LevelsTextField extends MovieClipExt {
  private readonly editables: LevelsEditableTextField[] = [];
  private readonly parts: Part[];
  private written = '';

  /**
   * Needs at least one element. The group takes its layer and folder from the first one given, but
   * its place among the children from the leftmost.
   */
  constructor(elements: readonly MovieClipExt[]) {
    super(null);
    const { levels } = this.main.desk;
    const sorted = [...elements].sort(inOrder);
    this.layerName = elements[0]!.layerName;
    this.groupName = elements[0]!.groupName;
    const boxes = sorted.map((element) => boxIn(element, element.parent));
    const pivot = {
      x: Math.min(...boxes.map(({ x }) => x)),
      y: Math.min(...boxes.map(({ y }) => y)),
    };
    // An element named "pivotEl" sets the origin instead of the upper left corner of all boxes.
    for (const { name, x, y } of sorted) if (name.includes('pivotEl')) Object.assign(pivot, { x, y });

    const parent = sorted[0]!.parent ?? levels;
    parent.addChildAt(this, sorted[0]!.parent ? parent.getChildIndex(sorted[0]!) : parent.children.length);
    levels.physicElements.push(this);
    this.parts = sorted.map((element) => {
      // Measured before the swap, because a new field is still empty and has no width.
      const w = element.width;
      levels.forget(element);
      const el = element.name.includes('_edit') ? this.makeEditable(element) : element;
      this.addChild(el);
      el.position.set(el.x - pivot.x, el.y - pivot.y);
      return { el, x: el.x, w };
    });
    this.position.set(pivot.x, pivot.y);
  }

  get text(): string {
    return this.written;
  }
  set text(text: string) {
    this.set_text(text);
  }

  set_text(text: string): void {
    if (text === this.written) return;
    this.written = text;
    for (const editable of this.editables) editable.text = text;
    let shift = 0;
    // Starts from the stored x, so repeated changes don't add up. If a field made for 20 becomes
    // 40 wide, the parts after it move right by 20.
    for (const { el, x, w } of this.parts) {
      el.x = x + shift;
      if (!(el instanceof LevelsEditableTextField && el.centered)) shift += el.width - w;
    }
  }

  /**
   * The level updates everything in its list, including this group, but the text changes only
   * through `set_text`.
   */
  override update(): void {}

  private makeEditable(element: MovieClipExt): LevelsEditableTextField {
    // The group is found under this name: "score_edit_center" becomes "score". With several
    // editable parts, the rightmost gives the name.
    this.name = element.name.replace(/_edit/g, '').replace(/_center/g, '');
    const editable = new LevelsEditableTextField(element);
    this.editables.push(editable);
    return editable;
  }
}
