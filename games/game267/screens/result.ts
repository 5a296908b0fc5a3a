import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { LEVEL_COUNT, leaderOf } from '../rules/levels.ts';
import type { Result } from '../rules/match.ts';
import { MOST_STARS } from '../rules/stars.ts';
import { say, TEXT } from '../texts.ts';
import { soundCheck, type World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';

const HEADINGS = { win: TEXT.victory, lose: TEXT.youLost, lose_out_of_time: TEXT.outOfTime };
/** The two places in the panel from which confetti sprays. */
const EMITTERS = [
  { x: 70, towards: -60 },
  { x: 380, towards: -120 },
];
/** This tint makes golden letters red. */
const LOST = 0xff9f94;
const CONFETTI = {
  count: 26,
  speed: 420,
  speedSpread: 260,
  size: 22,
  sizeSpread: 14,
  acceleration: -330,
  gravity: 300,
  spray: 26,
  spin: 240,
  life: 1.6,
};

/** Seconds until the panel reacts to taps. */
const RESTS = 0.6;

/** Where the player can go after a level. */
interface Exits {
  toMenu(): void;
  play(level: number): void;
}

/** Ends a level and stores the stars of a win. An advert, during which the sound is off, follows every second level. */
export function endLevel(world: World, result: Result): void {
  const { globals, stars, sound, adverts } = world;
  globals.levelsPlayedCounter++;
  if (result === 'win') stars.win(globals.levelToPlay, globals.starsWonOnThisLevel);
  if (globals.levelsPlayedCounter % 2 === 0) {
    console.log('show inter');
    sound.silent = true;
    adverts.showInterstitial(() => soundCheck(world));
  }
  sound.play(result === 'win' ? 'ta da sound effect' : 'lost');
}

/** Returns a function that shows the result of a level on a panel, which slides in. */
export function resultPanel(world: World, screen: GameScreen, buttons: Buttons, exits: Exits) {
  const { globals, sound, random } = world;
  const panel = new Panel(screen, 'win_or_lose_panel', { holds: false, dark: 55, colour: 0x12154a });
  const { layer } = panel;

  const spray = () => {
    for (const { x, towards } of EMITTERS) {
      const burst = layer.add(new Burst('levelstar', x, 260, { ...CONFETTI, towards }, random));
      burst.frame = 1;
      // The confetti flies behind the panel, so that the result stays legible.
      layer.toBottom(burst);
    }
  };

  const showStars = () => {
    for (const i of [0, 2, 1].slice(0, MOST_STARS)) {
      const size = i === 1 ? 142 : 114;
      const isWon = i < globals.starsWonOnThisLevel;
      const star = layer.picture('levelstar', 225 + (i - 1) * 104, i === 1 ? 366 : 386, size, size, { visible: false });
      star.frame = isWon ? 1 : 0;
      layer.wait(0.3 * i, () => {
        star.visible = true;
        spring(layer, star, 0.3, 0.35);
        if (isWon) sound.play('pickupcoin');
      });
    }
    layer.wait(0.3 * MOST_STARS + 0.3, spray);
  };

  /** A monster that laughs at the player, who has lost. */
  const showMonster = (level: number) => {
    const monster = layer.add(new MonsterThing(leaderOf(level), 225, 462, 1.42));
    screen.rule((seconds) => monster.live(seconds, 50));
  };

  return (result: Result) => {
    const hasWon = result === 'win';
    const level = globals.levelToPlay;
    const isLast = level >= LEVEL_COUNT - 1;
    layer.picture('panel', 225, 400, 380, 330);
    const heading = hasWon && isLast ? TEXT.gameCompleted : HEADINGS[result];
    if (hasWon) showStars();
    else showMonster(level);
    const text = () => say(heading, globals.languageId);
    // The heading is on the panel's upper edge, between its round corners. After the last level it is above the panel.
    const [y, most] = hasWon && isLast ? [222, 400] : [252, 292];
    write(layer, 'titletext', 225, y, text, { most, tint: hasWon ? 0xffffff : LOST });
    const again = () => exits.play(level);
    buttons.add('back_to_menu', [layer, 'home', 110, 528, 84], exits.toMenu);
    if (hasWon && !isLast) {
      buttons.add('forward', [layer, 'forward', 225, 524, 110], () => exits.play(level + 1));
      buttons.add('restart_level', [layer, 'again', 340, 528, 84], again);
    } else {
      buttons.add('restart_level', [layer, 'restart', 225, 524, 110], again);
      buttons.addMoreGames([layer, 340, 528, 130]);
    }
    panel.open();
    // The panel ignores taps at first, because they may be meant for the ball.
    layer.answers = false;
    layer.wait(RESTS, () => {
      layer.answers = true;
      screenOpened();
    });
    if (!hasWon || !isLast) return;
    layer.wait(0.5, () => {
      for (const thing of layer.things) thing.does(new Sine(thing, 'y', { period: 2, magnitude: 6 }));
      layer.time.every(1.2, spray);
    });
  };
}
