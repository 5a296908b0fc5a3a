import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import { write } from './stage.ts';

const DISC = 150;
const GOLD = 0xffd23c;
const PALE = 0xc9d2ff;

/**
 * Shows the winner's piece between the goals of both sides, in front of the darkened table. Create it before the
 * messages, so that they are on top.
 */
export function honours(screen: GameScreen, y: number) {
  const veil = screen.layer('veil', { fill: VEIL.colour, opacity: VEIL.alpha * 100, visible: false });
  /** A layer for flying paper, which must cover neither the winner nor the goals. */
  const air = screen.layer('air');
  const layer = screen.layer('honours', { visible: false });
  const things = (['disc', 'light'] as const).map((name) => layer.picture(name, 640, y, DISC, DISC));
  const digits = [470, 810].map((x) => {
    const shadow = write(layer, 'goalsShadow', x + 3, y + 6, { points: 84, tint: 0x0b0e33 });
    return [shadow, write(layer, 'goalsText', x, y, { points: 84 })] as const;
  });
  return {
    air,
    show(winner: 0 | 1, goals: readonly [blue: number, red: number]): void {
      if (layer.visible) return;
      veil.visible = layer.visible = true;
      things[0]!.frame = winner;
      for (const thing of things) {
        Object.assign(thing, { width: 20, height: 20 });
        layer.time.to(thing, { width: DISC, height: DISC }, 0.35);
      }
      digits.forEach((pair, i) => {
        for (const digit of pair) digit.text = String(goals[i]);
        pair[1].tint = i === winner ? GOLD : PALE;
      });
    },
    hide(): void {
      veil.visible = layer.visible = false;
    },
  };
}
