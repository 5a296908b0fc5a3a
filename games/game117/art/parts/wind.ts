import type { Chance } from '../../../../art/base/chance.ts';
import type { Effect } from '../../../../art/sound/catalogue/sounds.ts';
import { filter, sweep } from '../../../../art/sound/synth/filter.ts';
import { wander, white } from '../../../../art/sound/synth/noise.ts';
import { shape, toPeak } from '../../../../art/sound/synth/time.ts';

const SECONDS = 10;

/** Air that rushes past the helmet, in gusts. */
function rush(r: Chance) {
  const gust = wander(0.9, r);
  const flutter = wander(9, r);
  const air = sweep(white(SECONDS, r), 'band', (t) => 720 * (1 + 0.35 * gust(t)), 0.6);
  const low = filter(white(SECONDS, r), 'low', 190);
  const both = toPeak(air).map((v, i) => {
    const t = i / 48000;
    return v * (0.75 + 0.3 * gust(t)) + 0.9 * low[i]! * (1 + 0.5 * flutter(t));
  });
  return shape(both, [
    [0, 0],
    [0.5, 1],
    [SECONDS - 1.5, 1],
    [SECONDS, 0],
  ]);
}

/** One take for each of the three engines. */
export const wind: Effect = { name: 'wind at the helmet', make: rush, loud: -27, takes: 3 };
