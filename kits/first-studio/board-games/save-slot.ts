/*
 * Shows the game of a save slot as an icon and a row of digits, hides both for an empty slot, and
 * can be filled again through `init`, which the constructor calls once the height of the row is
 * known.
 */
import { Container, Sprite } from 'pixi.js';
import { BoardMain } from './board-main.ts';
import { slotLabel } from './dated-saves.ts';
import { NumFontFromBatch } from './num-font-from-batch.ts';

const LABEL_LEFT = 120;

/** One row of the save window: the kind and the date of the game in a slot. */
export class SaveSlot extends Container {
  isEmpty = true;
  isTwoPlayers = false;
  slotName = '';
  private readonly icon = this.addChild(new Sprite());
  private readonly nameTxt: NumFontFromBatch;
  private readonly rowHeight: number;

  constructor() {
    super();
    const { batch } = BoardMain.current;
    const { width, height } = batch.getImgRect('plashka_Ba_1');
    this.rowHeight = height;
    this.nameTxt = this.addChild(new NumFontFromBatch(batch, 'dig_')).centerIn(width - LABEL_LEFT);
    this.nameTxt.x = LABEL_LEFT;
    this.init(true);
  }

  init(isEmpty: boolean, isTwoPlayers = false, slotName = ''): void {
    Object.assign(this, { isEmpty, isTwoPlayers, slotName });
    this.icon.visible = this.nameTxt.visible = !isEmpty;
    this.icon.texture = BoardMain.current.batch.getTexture(isTwoPlayers ? 'a_b' : 'ai_1');
    this.icon.position.set(30, (this.rowHeight - this.icon.height) / 2);
    // The text is set before `y`, because the height of the digits follows from it. An empty label
    // becomes '0'.
    this.nameTxt.text = slotLabel(slotName) || '0';
    this.nameTxt.y = this.rowHeight / 2 - 10 - this.nameTxt.height / 2;
  }
}
