/*
 * Shows the stored games as selectable rows, with buttons that save to or load from the selected
 * row. Pointer presses are polled each frame and change the selection, which sets the highlights
 * and dims the load button over an empty slot. Saving rereads the slots and stays in the window,
 * while a successful load ends the pause and closes it.
 */
import type { Container, Sprite } from 'pixi.js';
import { isHit } from '../menus/hit.ts';
import { parseRecord, readSlot, savedSlots } from './dated-saves.ts';
import { FullScreen } from './full-screen.ts';
import { SaveSlot } from './save-slot.ts';

const SLOTS = 5;
/** Gap between the buttons. */
const GAP = 30;
const DIM = 0.5;
/** Opacity of a row's background if the row isn't selected. */
const FAINT = 0.16;

/** Five slots for saved games. If the window was opened from the home screen, it can only load. */
export class SaveLoadWindow extends FullScreen {
  private readonly slots: SaveSlot[] = [];
  private readonly highlights: Sprite[] = [];
  private readonly saveButton: Sprite;
  private readonly loadButton: Sprite;
  private selected = 0;
  /**
   * Whether the pointer was down in the last frame. True at first, so that the press that opened the window selects
   * nothing.
   */
  private wasMDown = true;
  private isLoading = false;

  constructor(private readonly isFromMainMenu = false) {
    super();
    void this.main.sdk.trackScreen('SCREEN_OTHER', 'SCREEN_SAVELOAD');
    const content = this.getSprite();
    const plate = this.getBimap('plashka_Ba', undefined, content);
    for (let i = 0; i < SLOTS; i++) this.addRow(content, i);

    const add = (name: string, x: number, run: () => void) => this.addButton(name, x, 0, false, false, run, content);
    this.saveButton = add('save', 0, () => this.saveClick());
    const { width, height } = this.saveButton;
    // Centres three buttons of the save button's width with two gaps. With a plate of 700 and
    // buttons of 100, they start at 170, 300 and 430, which leaves 170 on both sides.
    this.saveButton.x = (plate.width - 3 * width) / 2 - GAP;
    this.loadButton = add('load_a', this.saveButton.x + width + GAP, () => void this.loadClick());
    const back = add('Back-001', this.loadButton.x + width + GAP, () => this.backClick());
    for (const button of [this.saveButton, this.loadButton, back]) button.y = plate.height - 40 - height;
    // This only dims the button. The click still arrives, and saveClick ignores it.
    if (isFromMainMenu) this.saveButton.alpha = DIM;

    content.position.set((this.sWidth - plate.width) / 2, (this.sHeight - plate.height) / 2);
    // Needs the rows and the load button, because it ends by setting the selection, which changes
    // the opacity of both.
    this.updateSlots();
    this.setUpdateFuntion(() => this.update());
    this.slideIn(0, 0.27);
  }

  get curSelection(): number {
    return this.selected;
  }
  /**
   * The slot must be the index of an existing row, 0 to 4, since its row is read to dim the load
   * button.
   */
  set curSelection(slot: number) {
    this.selected = slot;
    this.highlights.forEach((highlight, i) => {
      highlight.alpha = i === slot ? 1 : FAINT;
    });
    this.loadButton.alpha = this.slots[slot]!.isEmpty ? DIM : 1;
  }

  /** Shows the stored games in the rows. A slot whose record is lost or damaged counts as empty. */
  updateSlots(): void {
    const { saves, desk } = this.main;
    const names = savedSlots(saves);
    this.slots.forEach((row, i) => {
      const record = readSlot(saves, i);
      const isEmpty = record === null || !desk!.canLoad(record);
      const players = isEmpty ? null : parseRecord(record)?.playersType;
      const isTwoPlayers = Array.isArray(players) && players.every((player) => player === 'human');
      row.init(isEmpty, isTwoPlayers, names[i] ?? '');
    });
    // Selecting the same slot again refreshes the load button, as the slot may have just been
    // filled.
    this.curSelection = this.selected;
  }

  saveClick(): void {
    if (this.isFromMainMenu) return;
    this.main.desk!.saveGame(this.selected);
    this.updateSlots();
  }

  async loadClick(): Promise<void> {
    // Kept before the wait, so that a later change of selection can't switch the game being
    // loaded.
    const slot = this.selected;
    if (this.slots[slot]!.isEmpty) return;
    this.isLoading = true;
    await this.main.beforeLoad();
    this.isLoading = false;
    // If the load fails, the window stays open and the pause remains as it was.
    if (!this.main.desk!.loadSave(slot)) return;
    this.main.paused = false;
    this.slideOut();
  }

  protected override get isReady(): boolean {
    return super.isReady && !this.isLoading;
  }

  backClick(): void {
    if (this.isFromMainMenu) this.main.openHome();
    else this.main.openPause(false);
    this.slideOut();
  }

  /** Selects the row that the player presses. */
  private update(): void {
    const { isMouseDown, mouseX, mouseY } = this.main;
    if (isMouseDown && !this.wasMDown) {
      const row = this.highlights.findIndex((highlight) => isHit(highlight, this.main, mouseX, mouseY));
      if (row >= 0 && this.main.presses(this.highlights[row])) this.curSelection = row;
    }
    // Remembering the state makes a held pointer count once, in the frame where it goes down.
    this.wasMDown = isMouseDown;
  }

  private addRow(content: Container, i: number): void {
    const highlight = this.getBimap('plashka_Ba_1', undefined, content);
    const slot = content.addChild(new SaveSlot());
    // Rows overlap by 3 units: at a height of 80 they start at 17, 94 and 171.
    const y = 17 + i * (highlight.height - 3);
    highlight.position.set(17, y);
    slot.position.set(17, y);
    this.highlights.push(highlight);
    this.slots.push(slot);
  }
}
