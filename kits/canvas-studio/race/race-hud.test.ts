/*
 * Checks when the start lights and messages of a race change, and how times become clock digits.
 * `openHud` joins a real race to a HUD and collects the callbacks `lit` and `over` in one list,
 * which keeps growing during a test. Time passes only in simulated frames of a sixtieth of a
 * second.
 */
import { expect, test } from 'vitest';
import { openRace } from './driver.fixture.ts';
import { clockDigits, RaceHud } from './race-hud.ts';

const car = { body: 0, gearNum: 6, engine: 0.3, gearBox: 0.2, grip: 0.2, weight: 0.5, nitro: 0 };

function openHud() {
  const { race, tweens, step } = openRace({
    rules: { launchWindow: 0.05, perfectShift: 0.2, goodShift: 0.4 },
    user: { ...car },
    enemy: { ...car },
    raceLength: 1,
  });
  const heard: unknown[] = [];
  const hud = new RaceHud({
    race,
    tweens,
    startTimerX: 350,
    messageY: { greatStart: 98, perfect: 98, endLose: 100, endWin: 120 },
    lit: (state) => heard.push(state),
    over: () => heard.push('over'),
  });
  const play = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) {
      step();
      hud.update(1 / 60);
    }
    return [...heard];
  };
  return { race, hud, play };
}

test("the start lights can wait for the player's first press, and start the race after four seconds", () => {
  const { race, hud, play } = openHud();
  hud.pauseStartTimer = true;
  expect(play(10)).toEqual([]);
  hud.pauseStartTimer = false;
  // The ten paused seconds don't count, so the timer is at 1.9 and hasn't passed the first limit
  // of 2. At 3.1 two lights have changed, and at 4.1 the third change launches the race.
  expect(play(1.9)).toEqual([]);
  expect(play(1.2)).toEqual([1, 2]);
  expect(race.clockIsOn).toBe(false);
  expect(play(1)).toEqual([1, 2, 3]);
  expect(race.clockIsOn).toBe(true);
});

test.each([
  { type: 'perfect', seconds: 1.6, over: [] },
  { type: 'endLose', seconds: 2.6, over: ['over'] },
] as const)('the message "$type" appears, stays long enough to be read, and disappears', ({ type, seconds, over }) => {
  const { hud, play } = openHud();
  hud.pauseStartTimer = true;
  hud.addMessage(type);
  play(0.4);
  expect(hud.messageX).toBe(350);
  // A message slides in for 0.3 seconds, waits 1 or 2, and slides out for 0.3: 1.6 or 2.6 in
  // total. The checks fall 0.1 seconds before and after that end.
  expect(play(seconds - 0.5)).toEqual([]);
  expect(play(0.2)).toEqual(over);
  expect(hud.showsMessage).toBe(false);
});

test('a new message replaces the old one, and the message after a win stays until the opponent has finished', () => {
  const { hud, play } = openHud();
  hud.pauseStartTimer = true;
  hud.addMessage('greatStart');
  play(0.5);
  // The first message is still waiting to slide out. Its tween must stop, or it would pull the new
  // message away.
  hud.addMessage('endWin');
  expect(hud.messageX).toBe(1400);
  expect(play(5)).toEqual([]);
  expect(hud.messageX).toBe(350);
  hud.removeMessageAtEnd();
  expect(play(2.4)).toEqual(['over']);
});

test.each([
  [0, 0, 0, 0],
  [7, 0, 0, 7],
  [1234.6, 0, 12, 35],
  [6543, 1, 5, 43],
])('%d hundredths are shown as %d minutes, %d seconds and %d hundredths', (time, minutes, seconds, hundredths) => {
  const digits = clockDigits(time);
  const number = ([tens, ones]: [number, number]) => 10 * tens + ones;
  expect([digits.minutes, number(digits.seconds), number(digits.hundredths)]).toEqual([minutes, seconds, hundredths]);
});
