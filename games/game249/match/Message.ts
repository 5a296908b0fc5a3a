import type { DisplayWorld } from '../sprites/DisplayWorld.ts';
import { DText } from '../sprites/DText.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

const MIDDLE = 400;
const LEAVES_BY = 900;
/** An x that is out of sight in every window. */
const GONE = 1600;

/** A line of text that slides in from the left, rests in the middle and slides out to the right. */
export class Message {
  private readonly text: DText;
  private target = MIDDLE;

  constructor(world: DisplayWorld) {
    this.text = new DText(world, new TO_Object(-100, 200, 0, 0, getBase('blank'), 0, 9000, 2, 2));
  }

  show(text: string): void {
    this.text.anchor.position.x = 0;
    this.target = MIDDLE;
    this.text.deleteLets();
    this.text.getText(text);
  }

  update(): void {
    const { position } = this.text.anchor;
    position.x += (this.target - position.x) / 3;
    if (Math.abs(this.target - position.x) < 0.0001 && position.x < GONE) this.target += LEAVES_BY;
  }
}
