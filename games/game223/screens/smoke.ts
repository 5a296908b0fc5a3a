import { addEffect } from '../../../kits/canvas-studio/effects.ts';
import { EXHAUST, PuffEffect, SMOKE } from '../../../kits/canvas-studio/race/puffs.ts';
import type { MonsterTrucks } from '../world.ts';
import type { TruckElement } from './truck.ts';

interface Place {
  x: number;
  y: number;
  scale: number;
}

/** The player's smoke is in front of the truck. The opponent's smoke is behind the player's truck. */
function puff(game: MonsterTrucks, truck: TruckElement, sheet: 'exhaust' | 'smoke', place: Place): void {
  const { scrollGround, studio, aOverEffects, aUnderEffects } = game;
  if (!scrollGround) return;
  const kind = sheet === 'exhaust' ? EXHAUST : SMOKE;
  const make = () => new PuffEffect(studio.assetLib.getData(sheet), kind, scrollGround, place);
  addEffect(truck.isUser ? aOverEffects : aUnderEffects, make, 6);
}

/** A dark cloud from the exhaust pipe. A stronger engine makes a larger one. */
export function addExhaust(game: MonsterTrucks, truck: TruckElement): void {
  const strong = 2 * truck.oCarTypeData.engine;
  puff(game, truck, 'exhaust', { ...truck.exhaust(56 * (strong + 0.5)), scale: truck.scale * strong + 0.5 });
}

export function addSmoke(game: MonsterTrucks, truck: TruckElement, size = 1): void {
  puff(game, truck, 'smoke', { ...truck.exhaust(25), scale: 3 * truck.scale * size });
}
