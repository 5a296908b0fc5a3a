import type { Canvas } from '../../../../art/base/canvas.ts';
import { MOODS, PEOPLE, portrait } from '../../../../art/figures/index.ts';
import { badge, robot } from '../../../../art/ui/badge.ts';
import { circle, INK, label, type Paper, solid, TONES } from '../../../../art/ui/index.ts';

export const rusty = { ...PEOPLE.rusty, shirt: ['#ff7a1a', '#ffffff'] as [string, string] };
export const mia = { ...PEOPLE.mia, shirt: ['#12b5a6', '#ffffff'] as [string, string] };

const faces = new Map<string, Canvas>();
function face(who: 'rusty' | 'mia', cheers = false): Canvas {
  const key = `${who} ${cheers}`;
  if (!faces.has(key))
    faces.set(key, portrait({ who: who === 'mia' ? mia : rusty, px: 240, mood: cheers ? MOODS.happy : MOODS.calm }));
  return faces.get(key)!;
}

/**
 * Draws a player's badge. `which` is 0 in a match against the computer. Otherwise it is the player's number, which the
 * badge shows.
 */
export function player(paper: Paper, x: number, y: number, scale: number, which: 0 | 1 | 2, cheers = false): void {
  const second = which === 2;
  badge(paper, [x, y, scale], second ? TONES.blue : TONES.amber, face(second ? 'mia' : 'rusty', cheers));
  if (!which) return;
  const at = [x + 33 * scale, y + 30 * scale] as const;
  solid(paper, circle(0, 0, 18), {
    at: [...at, scale],
    fill: ['#FFFFFF', '#FFF0CF'],
    inkWidth: 4,
    edge: 5,
    shadow: 0.2,
  });
  label(paper, String(which), ...at, { size: 27 * scale, face: [INK, INK], inkWidth: 0, depth: [0, 0], shine: 0 });
}

export const computer = (paper: Paper, x: number, y: number, scale: number): void =>
  badge(paper, [x, y, scale], TONES.indigo, robot);
