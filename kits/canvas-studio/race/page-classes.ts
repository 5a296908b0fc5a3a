import { pageClass } from '../../../platform/page-names.ts';
import type { AssetData } from '../frames.ts';
import { EXHAUST, PuffEffect, SMOKE } from './puffs.ts';
import type { RaceHud } from './race-hud.ts';

interface Current {
  /** The race that runs now. */
  scene: { newHud(): RaceHud } | null;
}

/** Elements of every drag race, for scripts of the page. `ground`: the road that shows, if one does. */
export function raceElements(
  game: Current,
  Hud: { prototype: RaceHud },
  ground: () => { readonly scrollX: number } | null | undefined,
) {
  const puff = (kind: typeof SMOKE) =>
    pageClass(
      PuffEffect,
      (sheet: AssetData) => new PuffEffect(sheet, kind, ground() ?? { scrollX: 0 }, { x: 0, y: 0, scale: 1 }),
    );
  return {
    Hud: pageClass(Hud, () => {
      if (!game.scene) throw new Error('instruments are those of a race');
      return game.scene.newHud();
    }),
    Exhaust: puff(EXHAUST),
    Smoke: puff(SMOKE),
  };
}
