import { PAGE_CONSTANTS } from '../../../kits/class-per-file-studio/settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const W = 790;
const H = 960;
const FPS = 24;
const BALL = { x: W / 2 - 50, y: H / 2 - 400 };

/**
 * The game's constants, and the settings that come from the page's tuning record. Misspelt names must stay, because
 * scripts of the page use them.
 */
export const createSettings = () => ({
  CANVAS_WIDTH: W,
  CANVAS_HEIGHT: H,
  EDGEBOARD_X: 150,
  EDGEBOARD_Y: 0,
  FPS,
  FPS_TIME: 1000 / FPS,
  /** Fonts of the score, and of all other texts. */
  FONT: 'hud-digits',
  FONT2: 'panel-caps',
  PRIMARY_FONT: 'panel-caps',
  DISABLE_SOUND_MOBILE: false,
  ENABLE_FULLSCREEN: PAGE_TUNING.fullscreen,
  ENABLE_CHECK_ORIENTATION: PAGE_TUNING.check_orientation,

  ...PAGE_CONSTANTS,

  BATTER_X: W / 2 - 225,
  BATTER_Y: H - 550,
  PITCHER_X: W / 2 - 105,
  PITCHER_Y: H / 2 - 433,
  /** Places where a pitch begins, where a hit leaves the bat, and where a missed pitch ends. */
  BALL_X: BALL.x,
  BALL_Y: BALL.y,
  PERFECT_HIT_X: BALL.x + 50,
  PERFECT_HIT_Y: BALL.y + 470,
  END_POINT_X: W / 2,
  END_POINT_Y: H,
  // Places where the ball leaves the view after early hits, late hits and perfect hits.
  END_POINT_X_ALMOST_MINUS_LEFT: W / 2 - 200,
  END_POINT_X_ALMOST_MINUS_RIGHT: W / 2 + 200,
  END_POINT_Y_ALMOST_MINUS: 0,
  END_POINT_X_ALMOST_PLUS_LEFT: W / 2 - 300,
  END_POINT_X_ALMOST_PLUS_RIGHT: W / 2 + 300,
  END_POINT_Y_ALMOST_PLUS: 0,
  END_POINT_X_PERFECT_LEFT: W / 2 - 100,
  END_POINT_X_PERFECT_RIGHT: W / 2 + 100,
  END_POINT_Y_PERFECT: 0,
  /** Home plate in the view from above. */
  START_POINT_STADIUM_X: W / 2,
  START_POINT_STADIUM_Y: H / 2 + 250,

  NUM_SPRITE_PLAYERS: 26,
  NUM_SPRITE_BATTING: 18,
  /** Steps of the ball per tick. The value changes while the ball flies. */
  STEP_SPEED_BALL_HITTED: 1.3,

  BALL_TO_THROW: PAGE_TUNING.ball_to_throw,
  OFFSET_FOR_HIT: PAGE_TUNING.offset_hit,
  OFFSET_FOR_PERFECT_HIT: PAGE_TUNING.offset_perfect_hit,
  STEP_SPEED_STADIUM: PAGE_TUNING.step_spd_stadium,
  AREA_VALUE: [PAGE_TUNING.score_area1, PAGE_TUNING.score_area2, PAGE_TUNING.score_area3],
  /** Lowest and highest y at which the bat can hit the ball. `readTuning` calculates them. */
  ALMOST_MINUS: 0,
  ALMOST_PLUS: 0,
});

export type Settings = ReturnType<typeof createSettings>;

/** Copies the values of the record. Settings that it doesn't contain stay as they are. */
export function readTuning(settings: Settings, record: Partial<TuningRecord>): void {
  settings.BALL_TO_THROW = record.ball_to_throw ?? settings.BALL_TO_THROW;
  settings.OFFSET_FOR_HIT = record.offset_hit ?? settings.OFFSET_FOR_HIT;
  settings.OFFSET_FOR_PERFECT_HIT = record.offset_perfect_hit ?? settings.OFFSET_FOR_PERFECT_HIT;
  settings.STEP_SPEED_STADIUM = record.step_spd_stadium ?? settings.STEP_SPEED_STADIUM;
  const given = [record.score_area1, record.score_area2, record.score_area3];
  settings.AREA_VALUE = settings.AREA_VALUE.map((value, i) => given[i] ?? value);
  settings.ALMOST_MINUS = settings.PERFECT_HIT_Y - settings.OFFSET_FOR_HIT;
  settings.ALMOST_PLUS = settings.PERFECT_HIT_Y + settings.OFFSET_FOR_HIT;
}
