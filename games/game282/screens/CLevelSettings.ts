import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import { getItem, saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { pageStore } from '../../../platform/storage.ts';
import { settings, visit } from '../globals.ts';
import { Tournament } from '../rules/Tournament.ts';
import type { Level } from '../rules/tuning.ts';
import { DeletePanel } from './DeletePanel.ts';

const removeItem = (key: string) => {
  if (globals.s_bStorageAvailable) pageStore().remove(key);
};

/** The tournament as the page knows it, with its progress in the page's storage. */
export class CLevelSettings extends Tournament {
  constructor(levels: readonly Level[]) {
    super(levels, settings, { getItem, saveItem, removeItem });
    visit.s_oLevelSettings = this;
  }

  deleteSaveData(): void {
    new DeletePanel(() => this.erase());
  }
}
