import { describe, expect, test } from 'vitest';
import type { ContactKind, TargetType } from './ball.ts';
import { judge } from './rulings.ts';
import { tableWith } from './table.fixture.ts';
import { givesGroups, targetOnTable } from './turns.ts';

/** Makes a shot from a text such as "0 hits 3, 3 pocket": the contacts of the balls, in their order. */
function shot(told: string, target: TargetType = 'ANY', isBreak = false) {
  const { balls } = tableWith(Object.fromEntries(balls16.map((id) => [id, [0, 0] as const])));
  for (const [, id, kind, other] of told.matchAll(/(\d+) (hits|line|vertex|pocket) ?(\d*)/g)) {
    const type = (kind === 'hits' ? 'ball' : kind) as ContactKind;
    const record = { type, collisionType: type, target: balls[Number(other)] };
    balls[Number(id)]!.contactArray.push(record as never);
    if (type === 'pocket') balls[Number(id)]!.active = false;
  }
  return { balls, ...judge({ balls, target, isBreak, scratched: !balls[0]!.active }) };
}
const balls16 = Array.from({ length: 16 }, (_, id) => id);

describe('each foul is found and has its own notice', () => {
  const cases: [told: string, target: TargetType, isBreak: boolean, displays: string[]][] = [
    ['0 hits 3, 3 line', 'ANY', false, []],
    ['0 hits 3, 3 pocket', 'SOLIDS', false, []],
    ['0 line', 'STRIPES', false, ['MISS', 'STRIPES']],
    ['0 hits 8, 8 line', 'ANY', false, ['8 BALL', 'ANY']],
    ['0 hits 9, 9 line', 'SOLIDS', false, ['STRIPES', 'SOLIDS']],
    ['0 hits 3, 3 line', '8 BALL', false, ['SOLIDS', '8 BALL']],
    ['0 hits 3, 3 line, 0 pocket', 'ANY', false, ['NONE', 'NONE', 'POTTEDCUEBALL']],
    ['0 line, 0 hits 3', 'ANY', false, ['NONE', 'NONE', 'CUSHION']],
    ['0 hits 3, 0 line', 'ANY', false, []],
    ['0 hits 1, 1 line, 0 line', 'ANY', true, ['NONE', 'NONE', 'NONE', 'CUSHIONONBREAK']],
    ['0 hits 1, 1 line, 2 vertex', 'ANY', true, []],
  ];
  test.each(cases)('shot "%s", and the player must play %s', (told, target, isBreak, displays) => {
    const verdict = shot(told, target, isBreak);
    expect(verdict.fouled).toBe(displays.length > 0);
    const { foulDisplay1, foulDisplay2, foulDisplay3, foulDisplay4 } = verdict;
    expect([foulDisplay1, foulDisplay2, foulDisplay3, foulDisplay4]).toEqual(
      [0, 1, 2, 3].map((i) => displays[i] ?? 'NONE'),
    );
  });
});

test('potting the 8-ball wins only in a clean shot, and only when all own balls are gone', () => {
  const cases: [string, TargetType, string, number][] = [
    ['0 hits 8, 8 pocket', '8 BALL', 'won', 1],
    ['0 hits 8, 8 pocket, 0 pocket', '8 BALL', 'lost', -1],
    ['0 hits 3, 8 pocket', 'SOLIDS', 'lost', -1.5],
    ['0 hits 3, 8 pocket', 'ANY', 'lost', -1.5],
  ];
  for (const [told, target, ends, rating] of cases) expect(shot(told, target)).toMatchObject({ ends, rating });
});

test('potting an own ball keeps the turn, and only balls of one group, potted after the break, give groups', () => {
  const mixed = shot('0 hits 3, 3 pocket, 9 pocket');
  expect(mixed).toMatchObject({ turnExtended: true, ballsPotted: 2, typesPotted: '' });
  expect(givesGroups('ANY', false, mixed)).toBe(false);
  const solids = shot('0 hits 3, 3 pocket, 5 pocket');
  expect(solids.rating).toBeCloseTo(0.2);
  expect([givesGroups('ANY', false, solids), givesGroups('ANY', true, solids)]).toEqual([true, false]);
  expect(shot('0 hits 3, 9 pocket', 'SOLIDS').turnExtended).toBe(false);
});

test('a player whose group is gone plays the 8-ball; before groups are decided, one missing group is enough', () => {
  const { balls } = tableWith({ 0: [0, 0], 8: [0, 0], 9: [0, 0] });
  const targets: TargetType[] = ['SOLIDS', 'STRIPES', 'ANY', '8 BALL'];
  expect(targets.map((target) => targetOnTable(target, balls))).toEqual(['8 BALL', 'STRIPES', '8 BALL', '8 BALL']);
});
