import { expect, test } from 'vitest';
import { TestMatch } from './test-match.fixture.ts';

const hits = (match: TestMatch) => match.log.filter((line) => line.startsWith('hit')).length;

test('a game without any shots goes through all 17 stages and 25 targets', () => {
  const match = new TestMatch();
  match.play(400, () => match.isOver);
  const gone = match.log.filter((line) => line.startsWith('gone'));
  expect(new Set(gone).size).toBe(25);
  expect([match._iStage, match._iScore, match.log.filter((line) => line === 'reload').length]).toEqual([17, 0, 17]);
});

test('a hit near the centre brings more points, a target counts once, and one shot can hit two targets', () => {
  const match = new TestMatch();
  match.toShooting();
  match.play(5, () => match._aSkeet[0]!._iCntFrames === 30);
  const { x, y } = match._aSkeet[0]!.getPos();
  const radius = Math.sqrt(match._aSkeet[0]!.checkCollision(x, y).collisionradius);
  match._oScope.setPos(x + radius * 0.49, y);
  match._onShot();
  match._onShot();
  match._onShot();
  expect([match._iScore, match._iSkeetHit, match._iNumShot, match._iNumAmmoShot]).toEqual([75, 1, 2, 0]);
  match.play(0.9);
  expect(match.log).toEqual(['launch 0', '+75', 'reload', 'hit 0']);

  match._iStage = 3;
  match._iCurShotType = 3;
  match.play(20, () => match._aSkeet.length === 2 && match._bStartShoot);
  const [first, second] = match._aSkeet;
  match._oScope.setPos(first!.getPos().x, (first!.getPos().y + second!.getPos().y) / 2);
  expect(match._aSkeet.every((skeet) => !skeet._bLaunched)).toBe(true);
  second!.getPos().y = first!.getPos().y;
  match._oScope.setPos(first!.getPos().x, first!.getPos().y + 10);
  match._onShot();
  match.play(1);
  expect([match._iNumShot, match._iSkeetHit, match.log.includes('both')]).toEqual([3, 3, true]);
});

test('a target that is hit before its launch never flies, and a hit in the last step is reported once', () => {
  const match = new TestMatch();
  match._iStage = 11;
  match._iCurShotType = 15;
  match.toShooting();
  match._oScope.setPos(1000, 0);
  match._onShot();
  match.play(3);
  expect(match.log).toEqual(['+64', 'hit 15', 'launch 0']);
  const away = match._aSkeet[1]!;
  match.play(10, () => away._iCntFrames === away._iMaxFrames - 2);
  match._oScope.setPos(away.getPos().x, away.getPos().y);
  match._onShot();
  match.play(1);
  expect(hits(match)).toBe(2);
});

test('shots do nothing before "PULL", during a pause and after the last target', () => {
  const match = new TestMatch();
  match._onShot();
  match.toShooting();
  match._bStartGame = false;
  match._onShot();
  match.play(10);
  expect([match._iNumShot, match.log.length]).toEqual([0, 0]);
  match._bStartGame = true;
  match.play(10, () => !match._bStartShoot);
  match._onShot();
  expect(match._iNumShot).toBe(0);
});

test('the scope accelerates in eight directions, glides to a stop and stays on the canvas', () => {
  const { _oScope: scope, ...match } = new TestMatch();
  const steer = (angle: number | null) => TestMatch.prototype.checkController.call({ ...match, _oScope: scope }, angle);
  const directions = Array.from({ length: 8 }, (_, i) => {
    steer((i > 4 ? i - 8 : i) * (Math.PI / 4));
    return `${scope._bUp ? 'up' : ''}${scope._bDown ? 'down' : ''} ${scope._bLeft ? 'left' : ''}${scope._bRight ? 'right' : ''}`.trim();
  });
  expect(directions).toEqual(['right', 'down right', 'down', 'down left', 'left', 'up left', 'up', 'up right']);
  for (let i = 0; i < 200; i++) scope.update();
  expect(scope.bullsEye()).toEqual({ x: 1280, y: 0 });
  steer(null);
  scope.setPos(640, 384);
  scope.update();
  const { x } = scope.bullsEye();
  expect(x).toBeGreaterThan(645);
  for (let i = 0; i < 60; i++) scope.update();
  expect([scope._iXMove, scope._iYMove]).toEqual([0, 0]);
});

// Number of the flight, and the last step in which its target is visible. Flight 11 stays visible until its end.
test.each([
  [0, 93],
  [1, 82],
  [4, 94],
  [11, 200],
])('flight %d ends when its target is out of sight for good', (row, steps) => {
  const match = new TestMatch();
  match._iStage = 0;
  match._iCurShotType = row;
  match.toShooting();
  const [target] = match._aSkeet;
  let last = 0;
  match.play(20, () => {
    last = Math.max(last, target!._iCntFrames);
    return !match._bStartShoot;
  });
  expect(last).toBe(steps);
});

test('phones have an additional factor for the speed of targets', () => {
  const match = new TestMatch({ isMobile: true });
  match.rules.MOBILE_SPEED_FACTOR = 1;
  expect(match._getSkeetValue(0)).toEqual({ startX: -50, startY: 400, endX: 1400, endY: 200, speed: 150 });
  match.rules.MOBILE_SPEED_FACTOR = 1.5;
  expect(match._getSkeetValue(0).speed).toBe(100);
});
