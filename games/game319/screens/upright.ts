import { Container } from 'pixi.js';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { settings } from '../globals.ts';

const LARGER = 1.16;

/** Adds a container for a panel. Upright windows enlarge it, because their small scale makes texts hard to read. */
export function addPanelFrame(parent: Container): Container {
  const frame = parent.addChild(new Container());
  frame.pivot.set(settings.CANVAS_WIDTH_HALF, settings.CANVAS_HEIGHT_HALF);
  frame.position.copyFrom(frame.pivot);
  // Checked in every frame, because the player may turn the phone.
  frame.onRender = () => {
    const { left, top, right, bottom } = seenArea();
    frame.scale.set(bottom - top > right - left ? LARGER : 1);
  };
  return frame;
}
