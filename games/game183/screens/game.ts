import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { hitLevel } from '../../../platform/sound.ts';
import captionTable from '../assets/tables/captions.json';
import { type Captions, EightBall } from '../rules/eight-ball.ts';
import { TABLE } from '../rules/table.ts';
import type { ScreenName, World } from '../world.ts';
import { Balls } from './balls.ts';
import { Buttons } from './buttons.ts';
import { Cue } from './cue.ts';
import { Hud } from './hud.ts';
import { Pause } from './pause.ts';
import { Stage } from './stage.ts';

/**
 * Seconds in which a caption appears, stays and disappears. Seconds until the white ball returns, and until a finished
 * game is left.
 */
const CAPTION = { comes: 0.25, stays: 0.5, goes: 0.25 };
const AWAY = 2;
const END = 2;
/** The pause button is drawn larger than its picture, so that a thumb can hit it. */
const PAUSE = { w: 120, h: 105 };
/** Sounds of hits, from soft to hard, and the speeds above which the next sound is used. */
const HARDNESS = ['tiny', 'low', 'medium', 'high'];
const STEPS = [180, 500, 1100];
const HARDEST = 3000;

/** The screen on which a game is played. */
export function game(world: World): GameScreen {
  const { globals, sound, random, record } = world;
  const rules = new EightBall(globals);
  rules.begin();
  const stage = new Stage(world, 'Game', 'room');
  const { screen } = stage;
  const play = (name: string) => sound.play(name, { tag: 'Sound' });
  const hard = (speed: number) => HARDNESS[STEPS.filter((step) => speed > step).length];
  stage.background.picture('pool_table', TABLE.x, TABLE.y, TABLE.w, TABLE.h);

  /** Whether the player has fouled since the last shot. */
  let hasFouled = false;
  let isRolling = false;

  const balls = new Balls(screen, stage.background, {
    met: (isCushion, speed) => {
      if (globals.Game_Status === 'Play') play(`collide_${isCushion ? 'rail' : 'ball'}_${hard(speed)}`);
    },
    broke: (speed) => sound.play('break', { tag: 'Sound', volume: hitLevel(speed, HARDEST) }),
    dropped: (ball, isCueBall) => {
      if (isCueBall) {
        ball.remove();
        loseCueBall();
      } else if (rules.isOver) ball.remove();
      else pot(ball.frame, ball);
      tellPage();
    },
  });
  const racked = balls.others;
  for (const ball of racked) Object.assign(ball, { Owner: '', Slot: 0 });
  const tellPage = () => {
    world.cue_ball = balls.cueBall?.thing;
    world.balls = racked.filter(({ removed }) => !removed);
  };
  tellPage();
  const lines = screen.layer('Lines');
  const foreground = screen.layer('Foreground');
  const hud = new Hud(stage, rules);
  const cue = new Cue(stage, balls, { lines, foreground, gui: hud.gui }, (speed) => {
    play(`shoot_${hard(speed / 2)}`);
    balls.shoot(speed, cue.angle);
    cue.active = false;
    isRolling = true;
    hasFouled = false;
  });
  const words = screen.layer('Captions');
  new Buttons(stage, hud.gui).add(
    'button_pause',
    () => [960, 60],
    () => pause.open(),
    {
      ...PAUSE,
      sound: 'window_open',
      answers: () => globals.Game_Status === 'Play',
    },
  );
  const pause = new Pause(stage);
  screen.back = () => {
    if (globals.Game_Status === 'Play') pause.open();
    else if (globals.Game_Status === 'Show_Pause') globals.Game_Status = 'Play';
  };

  function say(captions: Captions): void {
    for (const [name, y] of captions) {
      const [, , , , , , w = 0, h = 0] = (captionTable as unknown as Record<string, number[]>)[name]!;
      const { cx, cy } = stage.edges;
      const caption = words.picture(name, cx, cy + y, w, h, { opacity: 0 });
      const { comes, stays, goes } = CAPTION;
      fade(words, caption, comes, {
        to: 100,
        done: () => fade(words, caption, goes, { wait: stays, remove: true }),
      });
    }
  }

  const dropSound = () => play(`pocket_${1 + Math.floor(random() * 4)}`);

  function loseCueBall(): void {
    dropSound();
    hasFouled = true;
    say(rules.cueBallPotted());
    // If the last ball has dropped, too, the third foul no longer counts.
    if (rules.hasFouledOut && !rules.isTableClear) loseByFouls();
    screen.wait(AWAY, () => {
      globals.Player_Scored_Ball = 0;
      balls.layCueBall();
      tellPage();
      cue.mayPlace = true;
    });
  }

  function pot(frame: number, ball: Parameters<Hud['keep']>[0]): void {
    dropSound();
    const fouls = globals.Player_1_Fouls + globals.Player_2_Fouls;
    const isEarly = rules.isBlackEarly(frame);
    const { tray, place, captions } = rules.ballPotted(frame);
    if (tray) hud.keep(ball, tray, place);
    else ball.remove();
    if (globals.Player_1_Fouls + globals.Player_2_Fouls > fouls) hasFouled = true;
    if (isEarly) {
      end('game_over', 'Game_Over', [
        ['text_game_over', -70],
        ['text_foul', 79],
      ]);
      return;
    }
    say(captions);
    if (rules.hasFouledOut) loseByFouls();
  }

  /** Ends the game, and opens the next screen a moment later. */
  function end(tune: string, status: string, captions: Captions, next: ScreenName = 'Menu'): void {
    if (status === 'Game_Over' && rules.isOver) return;
    globals.Game_Status = status;
    cue.active = false;
    play(tune);
    say(captions);
    screen.wait(END, () => stage.leave(next));
  }

  function loseByFouls(): void {
    const loser = rules.side === 'Player_1' ? 'text_player_1' : 'text_player_2';
    end(
      'game_over',
      'Game_Over',
      rules.isSingle
        ? [
            ['text_3_fouls', -70],
            ['text_game_over', 79],
          ]
        : [
            ['text_3_fouls', -130],
            [loser, 0],
            ['text_lost', 130],
          ],
    );
  }

  function complete(): void {
    const captions = rules.complete();
    if (rules.isSingle) record.keepScore(globals.Score);
    end('game_won', 'Game_Completed', captions, rules.isSingle ? 'Game_Complete' : 'Menu');
  }

  /** All balls lie still: the same side plays on, or the other side's turn begins. */
  function nextShot(): void {
    isRolling = false;
    if (!rules.endTurn(hasFouled)) return;
    play('next_player');
    say([
      [rules.side === 'Player_1' ? 'text_player_1' : 'text_player_2', -60],
      ['text_move', 60],
    ]);
  }

  let second = 0;
  screen.rule((seconds) => {
    if (globals.Game_Status !== 'Play' || seconds === 0) return;
    if (rules.isTableClear) {
      complete();
      return;
    }
    if (rules.isSingle) {
      second += seconds;
      if (second >= 1) {
        second -= 1;
        if (!rules.tick()) end('game_over', 'Game_Over', [['text_time_over', 0]]);
      }
    }
    const isStill = balls.areStill && balls.cueBall !== undefined;
    if (isRolling && isStill) nextShot();
    cue.active = globals.Game_Status === 'Play' && isStill && !isRolling;
  });
  play('rack');
  return stage.open();
}
