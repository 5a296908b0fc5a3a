// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { seeded } from '../../platform/random.ts';
import { fakeHost, silentSounds } from '../../tools/bed/fakes.ts';
import { pressButton } from './buttons.ts';
import { FrameRate } from './frame-rate.ts';
import { pageActions } from './page-actions.ts';
import { publishNames } from './page-names.ts';
import { Round } from './round.ts';
import { recordSwipe, resetSwipe } from './rules/flick.ts';
import { resetRoad } from './rules/pitch.ts';
import { initScore, secondsLeft } from './rules/score.ts';
import { state, surroundings } from './rules/state.ts';
import { shootBall } from './rules/world-step.ts';
import { tally as result } from './screens/result.ts';
import { MatchSounds } from './sounds.ts';

const host = fakeHost();
Object.assign(window, host.page);
const kept: number[] = [];
const sounds = silentSounds();
const saves = { now: false };
let now = 5000;
surroundings.now = () => now;
Object.assign(state, { WEITE: 444, widthHalf: 222 });
const hitTests = { hitsKeeper: () => saves.now, hitsDisc: () => false };
const round = new Round({
  sounds: new MatchSounds(sounds),
  hitTests,
  keepRecord: (highscore) => kept.push(highscore),
  shadeBeside: () => undefined,
  silence: { muted: false },
});
beforeEach(() => {
  host.calls.splice(0);
  surroundings.randomNumber = seeded('round');
  state.punkteZiel = 0;
  resetRoad();
  initScore(50);
});

function tap(): void {
  Object.assign(state, { touchX: 100, touchY: 300 });
  if (state.input_erlaubt) pressButton();
}

function flick(speed: number, aside: number): void {
  Object.assign(state, { touchX: 111, touchY: 420, gesteAktiv: true });
  resetSwipe();
  recordSwipe(shootBall);
  now += 50 / speed;
  Object.assign(state, { touchX: 111 + aside, touchY: 370 });
  recordSwipe(shootBall);
  state.gesteAktiv = false;
}

const play = (seconds: number) => {
  for (let i = 0; i < seconds * 60; i++) round.updateAll(state.step);
};
/** Plays until the next ball is ready. */
const playOut = () => {
  for (let i = 0; i < 900 && state.ballGestartet; i++) round.updateAll(state.step);
};
const custom = (event: string, more: object) => ['trackEvent', 'EVENT_CUSTOM', { event, ...more }];

test('a round is reported to the host in order, its last shot counts, and a tap begins the next round', () => {
  round.startScreenZeigen();
  tap();
  expect([state.spielAktiv, state.schuesseSpielrunde]).toEqual([true, 0]);
  expect(host.calls).toEqual([
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '' }],
    ['trackEvent', 'EVENT_LIVESCORE', { liveScore: 0 }],
  ]);
  host.calls.splice(0);

  // During a round, a tap neither shoots nor restarts the round.
  tap();
  play(1);
  expect(state.schuesseSpielrunde).toBe(0);

  for (let shot = 1; shot <= 3; shot++) {
    flick(0.9, 8);
    playOut();
  }
  saves.now = true;
  flick(0.9, 8);
  play(0.2);
  expect(state.ballGestartet).toBe(true);
  playOut();
  expect(host.calls).toEqual([
    custom('EVENT_SHOT', { shots: 1 }),
    custom('EVENT_GOAL', { goals: 1 }),
    custom('EVENT_SHOT', { shots: 2 }),
    custom('EVENT_GOAL', { goals: 2 }),
    custom('EVENT_SHOT', { shots: 3 }),
    custom('EVENT_GOAL', { goals: 3 }),
    custom('EVENT_LEVELUP', { levelName: '2' }),
    custom('EVENT_SHOT', { shots: 4 }),
  ]);
  // Three goals in a row bring 10, 20 and 30 points. A record is stored at once.
  expect([state.punkteZiel, state.level, kept[kept.length - 1]]).toEqual([60, 2, 60]);
  host.calls.splice(0);

  saves.now = false;
  while (!state.zeitAbgelaufen && state.spielAktiv) {
    round.updateAll(state.step);
    // A ball that is kicked in the last moment is played to the end.
    if (!state.ballGestartet && secondsLeft() < 0.2) flick(0.9, 8);
  }
  expect([secondsLeft(), state.spielAktiv]).toEqual([0, true]);
  playOut();
  expect(state.spielAktiv).toBe(false);
  expect(host.calls.slice(-4)).toEqual([
    custom('EVENT_SHOT', { shots: 5 }),
    custom('EVENT_GOAL', { goals: 4 }),
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: '', reason: 'dead' }],
    ['trackEvent', 'EVENT_TOTALSCORE', { totalScore: 80 }],
  ]);

  // A tap restarts nothing before the numbers have run up.
  tap();
  play(1.2);
  expect(host.calls[host.calls.length - 1]).toEqual(['trackScreen', 'SCREEN_GAMERESULT']);
  tap();
  expect(result.ABRECHUNNG_KOMPLETT).toBe(false);
  play(4);
  expect([result.ABRECHUNNG_KOMPLETT, result.abrZaehlerAktuell]).toEqual([true, [80, 4, 80, 2, 80]]);
  expect(sounds.played).toContain('record');
  tap();
  expect([state.spielAktiv, state.punkteZiel, secondsLeft()]).toEqual([false, 0, 0]);
  play(2);
  expect([state.spielAktiv, state.schuesseSpielrunde, state.level, state.highscore]).toEqual([true, 0, 1, 80]);
  expect(secondsLeft()).toBeGreaterThan(88);
});

test('a round without a shot ends when time is up, and its result is zero', () => {
  round.spielrundeStart();
  play(95);
  expect(result.abrZaehlerZiele).toEqual([0, 0, 0, 1, 50]);
});

test('a script of the page can play a round with the names that it knows', () => {
  publishNames(new FrameRate(() => undefined), pageActions(round, hitTests));
  const page = window as unknown as typeof state & Record<string, (...values: unknown[]) => unknown>;
  page.spielrundeStart!();
  Object.assign(page, { touchX: 111, touchY: 420, gesteAktiv: true });
  page.gesten_reset!();
  page.gesteAufzeichnen!();
  now += 60;
  page.touchY = 370;
  page.gesteAufzeichnen!();
  expect([page.ballGestartet, page.schuesseSpielrunde]).toEqual([true, 1]);
  page.punkte_dazu!(25);
  expect([page.punkte_lesen!(), page.leseZahlensafe!(1)]).toEqual([25, 0]);

  // Just inside the post the ball is a goal. A little further out it hits the post.
  Object.assign(page, { ballXPos: page.torX + 0.01, ballYPos: page.torY, gesteSpeed: 0.01 });
  page.ballTorKollision!(true);
  expect([page.torErzielt, page.gesteSpeed < 0]).toEqual([false, true]);
  page.ballXPos = page.torX;
  page.ballTorKollision!(true);
  expect([page.torErzielt, page.tore_lesen!()]).toEqual([true, 1]);

  const slot = page.neueAnimation!({}, page.TWidleAnim, false);
  page.stoppeAnimation!(slot);
  expect(page.neueAnimation!(null)).toBe(slot);
  page.spielrundeEnde!();
  expect([page.spielAktiv, page.input_erlaubt]).toEqual([false, false]);
});
