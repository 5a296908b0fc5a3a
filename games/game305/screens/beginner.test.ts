import { expect, test } from 'vitest';
import { SteadyFinger } from '../../../kits/class-per-file-studio/input/SteadyFinger.ts';
import { seeded } from '../../../platform/random.ts';
import { previewThrow } from '../rules/preview.ts';
import { startMatch } from '../rules/test-match.fixture.ts';
import { type Spot, throwForce } from '../rules/throw.ts';

/** Canvas units per millimetre on the screen of a phone. */
const MM = 12;
const FRAME = 16;
const REACTION = 200;

/**
 * Simulates the first throw of a beginner. The finger leaves the ball at a slightly wrong angle. It follows the guide
 * late and trembles. When the guide has been golden for a moment, the finger is lifted and rolls a little.
 */
function throwByGuide(random: () => number, tremble: number): boolean {
  const { ball, board, settings, log, match, wait } = startMatch();
  const about = (middle: number, spread: number) => middle + (random() + random() + random() - 1.5) * spread * 1.2;
  const press = { x: about(384, MM), y: about(1050, MM) };
  const scores = (finger: Spot) => {
    const force = throwForce(press, finger, settings);
    return force !== undefined && previewThrow(force, { x: ball.getX(), y: ball.getY() }, board, settings).scores;
  };
  const finger = new SteadyFinger();
  const seen: { aside: number; isGold: boolean }[] = [];
  const at = { ...press };
  let aim = about(press.x, 3 * MM);
  let time = 0;
  for (; time < 4000; time += FRAME) {
    at.x += (aim - at.x) * 0.15;
    at.y += (press.y - 420 - at.y) * 0.12;
    const now = { x: about(at.x, tremble), y: about(at.y, tremble) };
    finger.moveTo(now, time);
    seen.push({ aside: now.x - press.x, isGold: scores(now) });
    const noticed = seen.slice(0, Math.max(0, seen.length - REACTION / FRAME));
    if (noticed.length > 6 && noticed.slice(-6).every(({ isGold }) => isGold)) break;
    const last = noticed.at(-1);
    if (last && !last.isGold && noticed.length % 12 === 0) aim = at.x - last.aside * (0.6 + 0.5 * random());
  }
  finger.moveTo({ x: about(at.x, 0.5 * MM), y: at.y + 4 }, time + 20);

  match.press(press);
  match.drag(finger.lift(time + 30)!);
  match.release();
  wait(3000);
  return log.includes('basketScored true') || log.includes('basketScored false');
}

test.each([0.1, 0.3])(
  'most first throws score if the player follows the guide, even with a finger that trembles by %f mm',
  (mm) => {
    const random = seeded(7);
    const throws = Array.from({ length: 100 }, () => throwByGuide(random, mm * MM));
    expect(throws.filter(Boolean).length).toBeGreaterThan(60);
  },
);
