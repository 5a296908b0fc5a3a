import { getItem, removeItem, saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { settings, visit } from '../globals.ts';
import { Tournament } from '../rules/Tournament.ts';
import type { Level } from '../rules/tuning.ts';
import { DeletePanel } from './DeletePanel.ts';

/** The tournament, under the name that scripts of the page use. Its progress is in the page's storage. */
export class CLevelSettings extends Tournament {
  constructor(levels: readonly Level[]) {
    super(levels, settings, { getItem, saveItem, removeItem });
    visit.s_oLevelSettings = this;
  }

  deleteSaveData(): void {
    new DeletePanel(() => this.erase());
  }
}
