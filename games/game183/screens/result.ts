import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { openPage } from '../../../kits/event-sheet/services/open-page.ts';
import { setFullScreen } from '../../../platform/full-screen.ts';
import type { World } from '../world.ts';
import { BUTTON, Buttons } from './buttons.ts';
import { Stage } from './stage.ts';

const TITLE = { w: 1024, h: 130 };
/** Heights of the two lines of text. */
const SCORE = 256;
const TOP = 128;
const BALLS = { count: 15, w: 112, h: 108, step: 96, y: 170 };

/** Shows the score after a cleared table. */
export function result(world: World): GameScreen {
  const { globals } = world;
  const stage = new Stage(world, 'Game_Complete');
  const gui = stage.screen.layer('Gui');
  const buttons = new Buttons(stage, gui);
  const { w, h } = BUTTON;
  const title = gui.picture('text_you_score', 0, 0, TITLE.w, TITLE.h);
  stage.keep(title, ({ cx, top, gap }) => [cx, top + TITLE.h / 2 + gap]);
  title.does(new Sine(title, 'size', { period: 1, magnitude: 10 }));
  const score = stage.write(gui, 'game_score_font', () => String(globals.Score));
  stage.keep(score, ({ cx, cy }) => [cx, cy - 180]);
  const best = () => `TOP SCORE:${globals.Top_Score}`;
  const top = stage.write(gui, 'top_score_font', best, { scale: 0.75 });
  stage.keep(top, ({ cx, cy }) => [cx, cy - 180 + SCORE / 2 + TOP / 2]);

  // All balls of the table, in a row on the cloth. If results can be shared, the buttons for that take their place.
  for (let i = 0; i < BALLS.count; i++) {
    const ball = gui.picture('won', 0, 0, BALLS.w, BALLS.h, { frame: i });
    stage.keep(ball, ({ cx, cy }) => [cx + (i - (BALLS.count - 1) / 2) * BALLS.step, cy + BALLS.y]);
    ball.follows(() => {
      ball.visible = globals.REDIRECT_URL === '';
    });
    spring(gui, ball, 0, 0.45, 0.3 + i * 0.07);
  }

  const shares = [
    [
      'button_facebook',
      'Facebook',
      -1,
      () => {
        const { FACEBOOK_URL, REDIRECT_URL, GAME_NAME, DESCRIPTION, Score, IMAGE } = globals;
        return `${FACEBOOK_URL}${REDIRECT_URL}&title=${GAME_NAME}&description=${DESCRIPTION}${Score}&image=${IMAGE}`;
      },
    ],
    ['button_twitter', 'Twitter', 0, () => `${globals.TWITTER_URL}${globals.GAME_NAME}&url=${globals.REDIRECT_URL}`],
    ['button_google_plus', 'Google_Plus', 1, () => globals.GOOGLE_PLUS_URL + globals.REDIRECT_URL],
  ] as const;
  for (const [name, page, place, address] of shares) {
    const share = buttons.add(
      name,
      ({ cx, cy, gap }) => [cx + place * (w + gap), cy + 180],
      () => {
        globals.Fullscreen = 0;
        setFullScreen(false);
        openPage(address(), page);
      },
      { onRelease: true },
    );
    // Results can only be shared if the game has an address.
    share.follows(() => {
      share.visible = globals.REDIRECT_URL !== '';
    });
  }
  buttons.add(
    'button_restart',
    ({ cx, bottom, gap }) => [cx, bottom - h / 2 - gap],
    () => stage.leave('Game'),
  );
  buttons.fullscreen(({ left, bottom, gap }) => [left + w / 2 + gap, bottom - h / 2 - gap]);
  buttons.add(
    'button_menu',
    ({ left, bottom, gap }) => [left + 1.5 * w + 2 * gap, bottom - h / 2 - gap],
    () => stage.leave('Menu'),
  );
  buttons.channel('Music', ({ right, bottom, gap }) => [right - 1.5 * w - 2 * gap, bottom - h / 2 - gap]);
  buttons.channel('Sound', ({ right, bottom, gap }) => [right - w / 2 - gap, bottom - h / 2 - gap]);
  stage.screen.back = () => stage.leave('Menu');
  return stage.open();
}
