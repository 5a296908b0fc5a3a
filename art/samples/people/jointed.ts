import type { Canvas } from '../../base/canvas.ts';
import { PATTERNS } from '../../figures/index.ts';
import { drawCreature } from '../../figures/jointed/creatures/draw.ts';
import { CREATURES, LEAGUE } from '../../figures/jointed/creatures/league.ts';
import { piece, pieces } from '../../figures/jointed/creatures/pieces.ts';
import { drawMonster, MONSTERS, monsterPictures } from '../../figures/jointed/monsters/index.ts';
import { board, GRASS, K } from './board.ts';

/** The 32 teams of the creatures' cup. Every second one looks to the left. */
export const creatures = (): Canvas =>
  board(780, 400, '#4c53b4', (c) => {
    for (const [i, name] of LEAGUE.entries()) {
      const shirt = ['#e5303a', '#2358dc', '#ffc21f', '#f4f5f8'][i % 4]!;
      const kit = { shirt: [shirt, '#ffffff'], pattern: PATTERNS.sides, number: i + 1 } as const;
      const seen = { px: 92 * K, yaw: i % 2 ? -32 : 32, kit };
      drawCreature(
        c,
        pieces(CREATURES[name], seen),
        (50 + (i % 11) * 68) * K,
        (128 + Math.floor(i / 11) * 130) * K,
        seen,
      );
    }
  });

export const monsters = (): Canvas =>
  board(780, 290, GRASS, (c) => {
    const states = ['walking', 'walking', 'fighting', 'hurt', 'flying', 'lying'] as const;
    for (const [i, monster] of MONSTERS.entries()) {
      const [x, y] = [(56 + (i % 8) * 96) * K, (118 + Math.floor(i / 8) * 140) * K];
      const state = states[i % states.length]!;
      drawMonster(c, monsterPictures(monster, 1.3 * K), {
        x,
        y,
        state,
        time: i * 0.2,
        height: state === 'flying' ? 30 : 0,
      });
    }
  });

/** The heads of the first 22 teams, happy and sad in turn. */
export const creatureMoods = (): Canvas =>
  board(780, 150, '#4c53b4', (c) => {
    for (const [i, name] of LEAGUE.slice(0, 22).entries())
      for (const [j, mood] of (['happy', 'sad'] as const).entries()) {
        const { canvas, joint } = piece(CREATURES[name], 'head', { px: 76 * K, yaw: 26 }, { mood });
        const [x, y] = [(36 + (i % 11) * 70) * K, (72 + j * 72) * K];
        if (i % 2 === j) c.drawImage(canvas, x - joint[0], y - joint[1]);
      }
  });
