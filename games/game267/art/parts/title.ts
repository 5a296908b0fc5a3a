import { drawMonster, MONSTERS, monsterPictures } from '../../../../art/figures/jointed/monsters/index.ts';
import { footballTitle } from '../../../../art/ui/football-title.ts';
import type { Paper } from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';

/** Pixels of the monsters' pictures for each unit of a monster. In the title, this unit has the size `SIZE`. */
const FINE = 4;
const SIZE = 1.62;
const GULP = 5;
const FIN = 13;
const SNAG = 1;

/** The game's name in front of three monsters. It takes 400 × 246 units. */
export function title(paper: Paper): void {
  const { k } = paper;
  const context = paper.at();
  for (const [kind, x, y, time] of [
    [FIN, 80, 132, 0.2],
    [SNAG, 320, 132, 0.7],
    [GULP, 200, 110, 0.4],
  ] as const) {
    const pictures = monsterPictures(MONSTERS[kind]!, FINE);
    drawMonster(context, pictures, { x, y, state: 'walking', time, size: SIZE / FINE });
  }
  footballTitle(paper, 200, 158, 0.74, {
    above: 'MONSTER',
    ball: ball(football(), Math.round(60 * k)),
    face: ['#FFF7DC', '#FFD23F', '#FF9A1F'],
    body: ['#6A3CC9', '#34207E'],
  });
}
