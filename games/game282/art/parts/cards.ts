import type { Draw } from '../../../../art/recipe.ts';
import { badge, robot } from '../../../../art/ui/badge.ts';
import { buttonPicture, label, onButton, TONES } from '../../../../art/ui/index.ts';
import { facing } from './players.ts';

/** A large button with the two opponents. Blue is player 1, and red is the computer or player 2. */
export function playersCard(w: number, h: number, players: 1 | 2): Draw {
  const tone = players === 1 ? TONES.green : TONES.amber;
  const base = buttonPicture(w, h, { tone, corner: 0.16, border: 4 });
  return onButton(w, h, base, (paper) => {
    const y = h * 0.39;
    badge(paper, [w * 0.67, y, 1.45], TONES.red, players === 1 ? robot : facing('red', 400, 'bust'));
    badge(paper, [w * 0.34, y, 1.6], TONES.blue, facing('blue', 400, 'bust'));
    label(paper, players === 1 ? '1 PLAYER' : '2 PLAYERS', w / 2, h * 0.75, { size: 54 });
  });
}
