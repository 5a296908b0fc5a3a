import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { GameScreen, Group } from '../../../kits/event-sheet/scene/screen.ts';
import { enemyMovement } from '../rules/enemies.ts';
import { leaderOf, pointsNeeded } from '../rules/levels.ts';
import { newMatch, type Result, stepMatch } from '../rules/match.ts';
import { points_holder } from '../rules/score.ts';
import { say, TEXT } from '../texts.ts';
import { muteMusic, playMusic, soundCheck, type World } from '../world.ts';
import { Aim } from './aim.ts';
import { Buttons } from './buttons.ts';
import { hud } from './hud.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';
import { pausePanel } from './pause.ts';
import { Pitch } from './pitch-view.ts';
import { endLevel, resultPanel } from './result.ts';
import { newScreen } from './scenery.ts';
import { tutorialPanel } from './tutorial.ts';

/** A level: its announcement, the match and the result. The tutorial comes before the first level. */
export function level(world: World): GameScreen {
  const { globals, sound, random } = world;
  const { screen } = newScreen(world, 'level');
  globals.pointsNeededToWin = pointsNeeded(globals.levelToPlay);
  globals.starsWonOnThisLevel = 2;
  sound.stop();
  soundCheck(world);
  playMusic(world);

  const buttons = new Buttons(world, screen);
  const match = newMatch(globals, random, (happening) => pitch.show(happening));
  const pitch = new Pitch(world, screen, match);
  const hudLayer = screen.layer('hud', { parallax: 0 });
  /** The rules of the match. They run from the end of the announcement until the end of the level. */
  const ASHVORN_ACTION: Group = { active: false };
  let isAnnounced = false;
  let isOver = false;
  const aim = new Aim(screen, match, ASHVORN_ACTION, buttons, pitch.marks);
  hud(world, screen, hudLayer);
  const pause = buttons.add('pause', [hudLayer, 'pause', 412, 37, 56], () => {
    aim.drop();
    paused.open();
  });
  pause.does(new Anchor(screen, pause, ['right', 'top']));
  const dark_mask = screen.layer('dark_mask', { fill: 0x12154a, opacity: 55, covers: true, parallax: 0 });
  const announcement = screen.layer('announcement', { visible: false, parallax: 0 });

  const play = (level: number) =>
    leave(() => {
      globals.levelToPlay = level;
      world.go('level');
    });
  const toMenu = () => leave(() => world.go('main_menu'));
  const paused = pausePanel(world, screen, buttons, { toMenu, restart: () => play(globals.levelToPlay) });
  const showResult = resultPanel(world, screen, buttons, { toMenu, play });

  function level_announce(): void {
    isAnnounced = true;
    announcement.visible = true;
    const { languageId, levelToPlay, pointsNeededToWin } = globals;
    const goal = say(TEXT.getPoints, languageId).replace('*', String(pointsNeededToWin));
    const monster = announcement.add(new MonsterThing(leaderOf(levelToPlay), 225, 330, 1.7));
    screen.rule((seconds) => monster.live(seconds));
    write(announcement, 'titletext', 225, 400, () => `${say(TEXT.level, languageId)}: ${levelToPlay + 1}`, {
      most: 400,
    });
    write(announcement, 'titletext', 225, 466, () => goal, { scale: 0.62, most: 400 });
    spring(screen, announcement, 0.6, 0.35);
    screen.wait(2, () => {
      screen.time.to(announcement, { zoom: 0.4, opacity: 0 }, 0.3, {
        done: () => {
          announcement.visible = dark_mask.visible = false;
          if (isOver) return;
          ASHVORN_ACTION.active = true;
          aim.begin();
          sound.play('whistle');
        },
      });
      fade(screen, dark_mask, 0.3);
    });
  }

  function win_or_lose(result: Result): void {
    if (!isAnnounced || isOver) return;
    isOver = true;
    announcement.visible = dark_mask.visible = ASHVORN_ACTION.active = false;
    aim.drop();
    muteMusic(world);
    pitch.end(result);
    endLevel(world, result);
    showResult(result);
  }

  screen.rule((seconds) => {
    aim.step(seconds);
    const result = stepMatch(match, seconds);
    if (result) win_or_lose(result);
  }, ASHVORN_ACTION);
  screen.rule((seconds) => pitch.step(seconds));

  if (globals.levelToPlay === 0) tutorialPanel(world, screen, buttons, level_announce).open();
  else level_announce();
  screen.back = () => {
    if (paused.isOpen) paused.close();
    else if (ASHVORN_ACTION.active) {
      aim.drop();
      paused.open();
    } else toMenu();
  };
  world.match = {
    points_holder: (points, x, y) => points_holder(match, points, x, y),
    enemyMovement: () => enemyMovement(match),
    win_or_lose,
  };
  const leave = curtain(screen, { colour: 0x12154a, opens: 0.25, closes: 0.2 });
  return screen;
}
