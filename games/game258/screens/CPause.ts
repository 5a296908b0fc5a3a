import type { Container } from 'pixi.js';
import { CMenuPause } from '../../../kits/class-per-file-studio/panels/CMenuPause.ts';
import { texts } from '../texts.ts';

/** The backdrop of the settings. The match is paused while it is open. */
export class CPause extends CMenuPause {
  constructor(parent: Container) {
    super(parent, texts.TEXT_PAUSE);
  }
}
