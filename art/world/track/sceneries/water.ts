import { smooth } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import { lay } from '../../paint.ts';
import { colours, type Terrain } from './scenery.ts';

export const SEA = colours({
  deep: '#4c8898',
  mid: '#4fa0ab',
  shallow: '#74cfc9',
  foam: '#e6fbf6',
  plank: '#c99a62',
  gap: '#8a6238',
});

/** Water with a few broad lines of light. */
export function water(s: Terrain, shore: number): void {
  const { colour } = s;
  const far = shore + (noise(s.x / 17, s.y / 17, 4) - 0.5) * 9;
  lay(colour, SEA.shallow, 1);
  lay(colour, SEA.mid, smooth(9, 11, far));
  lay(colour, SEA.deep, smooth(22, 25, far));
  const ripple = Math.abs(layeredNoise(s.x / 21, s.y / 21, 6, 2) - 0.5);
  lay(
    colour,
    SEA.foam,
    0.3 * (1 - smooth(0.006, 0.013, ripple)) * smooth(0.42, 0.6, noise(s.x / 40, s.y / 40, 2)) * smooth(8, 30, s.rim),
  );
  lay(colour, SEA.foam, 0.9 * (1 - smooth(0.9, 1.7, Math.abs(far - 1.2))));
  s.gloss = 0.12 * smooth(8, 40, s.rim);
}
