import type { Match } from './match.ts';
import { points_holder } from './score.ts';

export interface Car {
  x: number;
  y: number;
  vx: number;
}

/** The car's size at scale 1, where it drives, and what its explosion does to the monsters around it. */
export const CAR = { half: 42, tall: 44, top: 250, band: 110, blast: 120, damage: 90, points: 15 };

export function moveCar(match: Match, seconds: number): void {
  const { car, random, level } = match;
  if (car) {
    car.x += car.vx * seconds;
    if (car.x < -70 || car.x > 520) match.car = undefined;
    return;
  }
  match.nextCar -= seconds;
  if (match.nextCar > 0) return;
  match.nextCar = level.cars;
  const fromLeft = random() < 0.5;
  const y = CAR.top + random() * CAR.band;
  match.car = { x: fromLeft ? -60 : 510, y, vx: fromLeft ? level.carSpeed : -level.carSpeed };
}

export function explode(match: Match, { x, y }: Car): void {
  match.car = undefined;
  match.tell({ what: 'car', x, y });
  points_holder(match, CAR.points, x, y);
  for (const monster of match.monsters)
    if (Math.hypot(monster.x - x, 1.5 * (monster.y - y)) < CAR.blast)
      monster.health = Math.max(0, monster.health - CAR.damage);
}
