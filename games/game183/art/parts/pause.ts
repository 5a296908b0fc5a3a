import type { Draw } from '../../../../art/recipe.ts';
import {
  barSlot,
  buttonPicture,
  cut,
  drawing,
  ICONS,
  moved,
  newPath,
  type Path,
  panel,
  pausedPlate,
  solid,
  stroke,
  TONES,
} from '../../../../art/ui/index.ts';
import { notes } from './menu.ts';

export const WINDOW = { w: 1280, h: 760 };

export const pauseWindow: Draw = drawing(WINDOW.w, WINDOW.h, (paper) => {
  panel(paper, [26, 46, WINDOW.w - 52, WINDOW.h - 90], { corner: 56, frameWidth: 20, depth: 14 });
  pausedPlate(paper, WINDOW.w / 2, 58, 420, 106);
});

export const volumeFrame: Draw = drawing(1024, 64, (paper) => barSlot(paper, [40, 8, 944, 46]));

/** A tile of the line from the slider's knob to its right end. */
export const volumeLine = (on: boolean): Draw =>
  drawing(16, 24, (paper) => {
    const g = paper.at();
    const fill = g.createLinearGradient(0, 0, 0, 24);
    const [light, face, low] = on ? ['#b4f07a', '#4fc03a', '#1c7a3c'] : ['#ff9a7a', '#e8453c', '#a41f3c'];
    for (const [at, colour] of [
      [0, light],
      [0.35, face],
      [1, low],
    ] as const)
      fill.addColorStop(at, colour);
    g.fillStyle = fill;
    g.fillRect(-1, 0, 18, 24);
  });

/** Three ribs, which show that the player can grab the knob. */
const RIBS = newPath('M-20 -22 L-20 22 M0 -22 L0 22 M20 -22 L20 22');
export const volumeKnob = (on: boolean): Draw =>
  buttonPicture(160, 140, { tone: on ? TONES.amber : TONES.grey, icon: stroke(RIBS, 11) });

/** The sign of a channel that is off, crossed out. */
const silenced = (shape: Path): Path => {
  const bar = newPath('M-38 -40 L40 38');
  return cut(shape, stroke(bar, 20));
};
/** Sizes of the signs at the two ends of a volume slider. */
export const SIGNS = {
  music: { on: { w: 58, h: 54 }, off: { w: 65, h: 54 } },
  sound: { on: { w: 71, h: 52 }, off: { w: 72, h: 52 } },
} as const;

export function volumeSign(what: keyof typeof SIGNS, end: 'on' | 'off'): Draw {
  const { w, h } = SIGNS[what][end];
  return drawing(w, h, (paper) => {
    const look = { fill: ['#5358cf', '#3c3da6'], inkWidth: 0, edge: 3, shadow: 0 };
    const at = (shape: Path) => moved(shape, w / 2, h / 2, (h / 100) * 0.98);
    const sign = what === 'music' ? notes() : ICONS.sound();
    solid(paper, at(end === 'on' ? sign : silenced(sign)), look);
    if (end === 'off')
      solid(paper, at(stroke(newPath('M-38 -40 L40 38'), 9)), { ...look, fill: ['#f4513f', '#db3340'] });
  });
}
