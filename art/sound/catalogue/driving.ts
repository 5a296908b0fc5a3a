import {
  crash,
  cruising,
  horn,
  inGear,
  jump,
  nextGear,
  nitro,
  passBy,
  pullAway,
  racing,
  rev,
  skid,
  slipstream,
  splash,
  startUp,
  wheelSpin,
} from '../engines/driving.ts';
import { ENGINES, type Engine } from '../engines/engine.ts';
import { family, one } from './sounds.ts';

export const driving = family('driving', {
  skid: one(skid, -18, 3),
  nitro: one(nitro, -18, 2),
  bump: one(crash, -17, 4),
  crash: one(crash, 'hero', 2, { power: 1 }),
  slipstream: one(slipstream, 'tap', 2),
  splash: one(splash, 'hit', 2),
  horn: one(horn, 'signal'),
  hornLow: one(horn, 'signal', 1, { pitch: 330 }),
});

const clips = (kind: Engine) =>
  family(`motor ${kind}`, {
    start: one(startUp, -18, 1, { kind, length: 2 }),
    rev: one(rev, -20, 2, { kind, length: 2 }),
    spin: one(wheelSpin, -19, 3, { kind, length: 1.8 }),
    away: one(pullAway, -20, 1, { kind, length: 4.5 }),
    nextGear: one(nextGear, -20, 4, { kind, length: 2.5 }),
    racing: one(racing, -23, 3, { kind, length: 6.5 }),
    inGear: one(inGear, -23, 1, { kind, length: 6.5 }),
    cruising: one(cruising, -22, 1, { kind, length: 10 }),
    passBy: one(passBy, -17, 3, { kind, length: 1.1 }),
    jump: one(jump, -15, 3, { kind, length: 2.7 }),
  });

/** Engine sounds for each engine type, such as a start or a gear change. They don't loop. */
export const motor = Object.fromEntries(Object.keys(ENGINES).map((kind) => [kind, clips(kind as Engine)])) as Record<
  Engine,
  ReturnType<typeof clips>
>;
