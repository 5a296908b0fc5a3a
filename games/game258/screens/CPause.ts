import type { Container } from 'pixi.js';
import { CMenuPause } from '../../../kits/class-per-file-studio/panels/CMenuPause.ts';
import { texts } from '../texts.ts';

/** The match waits behind the settings. */
export class CPause extends CMenuPause {
  constructor(parent: Container) {
    super(parent, texts.TEXT_PAUSE);
  }
}
