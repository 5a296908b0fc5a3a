import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { presses, screenOpened } from '../../../platform/pointers.ts';
import { Adjust } from '../match/adjust.ts';
import { ai } from '../match/ai.ts';
import { flight } from '../match/flight.ts';
import { Goalkeeper } from '../match/goalkeeper.ts';
import { Hud } from '../match/hud.ts';
import { kicker } from '../match/kicker.ts';
import { Play } from '../match/play.ts';
import { other } from '../match/reaction.ts';
import { Stands } from '../match/stands.ts';
import { Turns } from '../match/turns.ts';
import { SCREEN } from '../pitch.ts';
import { finishMatch, goOn, leaveMatch, startMatch } from '../progress.ts';
import { playAround, type World } from '../world.ts';
import { DARK } from './between.ts';
import { lessons } from './lessons.ts';
import { pausePanel } from './pause.ts';

/** Seconds of the celebration after a match: until a tap can end it, and until it ends without a tap. */
const CELEBRATES = { least: 1.2, most: 3.6 };
/** Dive codes by key. The letter keys are arranged like the zones of the goal, and each arrow stands for a side. */
const DIVES: Readonly<Record<string, readonly number[]>> = {
  KeyQ: [6],
  KeyA: [5],
  KeyW: [0],
  KeyS: [2],
  KeyX: [1],
  KeyE: [4],
  KeyD: [3],
  ArrowLeft: [5, 6],
  ArrowUp: [0, 2],
  ArrowDown: [1, 2],
  ArrowRight: [3, 4],
};

/** A match of the tournament, penalty by penalty. */
export function game(world: World): GameScreen {
  const { globals, run, sound } = world;
  const screen = new GameScreen('game', SCREEN.w, SCREEN.h);
  startMatch(world);
  playAround(world, true);
  const stands = new Stands(screen, screen.layer('pitch', { fill: 0x141a52 }), world.random);
  const play = new Play(world, screen);
  const adjust = new Adjust(play);
  const goalkeeper = new Goalkeeper(play);
  const hud = new Hud(world, screen);
  const button = hud.pauseButton();
  const turns = new Turns(play, hud, stands, () => {
    finishMatch(world);
    button.visible = false;
    screenOpened();
    screen.wait(CELEBRATES.least, () => {
      mayLeave = true;
    });
    screen.wait(CELEBRATES.most, leads);
  });
  let mayLeave = false;
  const leads = () => leave(() => world.go(goOn(world)));

  // The player may have left the last match while it was paused.
  globals.pause = 0;
  play.reset();
  globals.penalty = run.series.ours.length + run.series.theirs.length;
  hud.show();
  play.strikerView(globals.selectedTeam);
  if (!play.isOurs) play.strikerView(globals.opponent);
  const { ball, keeper, striker } = play;
  Object.assign(world, { ball, keeper, striker, strikerView: (team: number) => play.strikerView(team) });

  const lands = flight(play, (outcome) => turns.landed(outcome));
  const [rulesOfAi, rulesOfKicker, rulesOfOther] = [ai(play, adjust), kicker(play), other(play)];
  screen.rule((seconds) => {
    adjust.step(seconds);
    if (turns.isOver) return;
    rulesOfAi();
    rulesOfKicker();
    goalkeeper.step(seconds);
    rulesOfOther();
    turns.step();
    lands(seconds);
    // The zones are visible until the player has dived.
    const dives = !play.isOurs && globals.playerState === 0 && globals.save !== 1 && !play.hasLanded;
    for (const zone of play.zones) zone.visible = dives;
    if (screen.once.now('aim is gone', globals.state === 1)) adjust.hideMark();
  });

  const pause = pausePanel(world, screen, () => {
    turns.forfeit();
    leaveMatch(world);
    leave(() => world.go('menu'));
  });
  button.does(new Anchor(screen, button, ['right', 'bottom']));
  asButton(screen, button, () => pause.open(), { click: () => sound.play('click') });
  const lesson = lessons(world, screen, play);
  // A script of the page can pause the match and resume it.
  screen.rule(() => {
    if (globals.pause === 0) return void (lesson.close() || pause.close());
    if (!turns.isOver && !lesson.isOpen()) pause.hold();
  });

  screen.touches.onStart(undefined, (finger) => {
    if (globals.pause !== 0 || screen.touches.isOn(finger, button)) return;
    if (turns.isOver) {
      if (mayLeave && presses(finger, 'on')) leads();
      return;
    }
    if (play.isOurs) adjust.tap();
    else goalkeeper.tap(finger);
  });
  for (const key of ['Space', 'Enter'])
    screen.keys.onPress(key, () => {
      if (lesson.close() || pause.close()) return;
      if (turns.isOver && mayLeave) leads();
      else adjust.tap();
    });
  for (const [key, codes] of Object.entries(DIVES)) screen.keys.onPress(key, () => goalkeeper.key(codes));
  const back = () => {
    if (!lesson.close() && !pause.close() && !turns.isOver) pause.open();
  };
  screen.keys.onPress('KeyP', back);
  screen.back = back;

  turns.begin();
  const leave = curtain(screen, { colour: DARK, opens: 0.3, closes: 0.25 });
  return screen;
}
