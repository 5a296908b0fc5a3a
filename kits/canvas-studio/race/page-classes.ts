import { pageClass } from '../../../platform/page-names.ts';
import type { AssetData } from '../frames.ts';
import { EXHAUST, PuffEffect, SMOKE } from './puffs.ts';
import type { RaceHud } from './race-hud.ts';

interface Current {
  /** The current race. */
  scene: { newHud(): RaceHud } | null;
}

/** Classes of all drag races, for scripts of the page. `ground` returns the road on the screen, if there is one. */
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
