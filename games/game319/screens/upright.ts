import { Container } from 'pixi.js';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { settings } from '../globals.ts';

const LARGER = 1.16;

/** For a panel: an upright window has room for a larger one, and makes its words small. */
export function addPanelFrame(parent: Container): Container {
  const frame = parent.addChild(new Container());
  frame.pivot.set(settings.CANVAS_WIDTH_HALF, settings.CANVAS_HEIGHT_HALF);
  frame.position.copyFrom(frame.pivot);
  // The phone may be turned meanwhile.
  frame.onRender = () => {
    const { left, top, right, bottom } = seenArea();
    frame.scale.set(bottom - top > right - left ? LARGER : 1);
  };
  return frame;
}
