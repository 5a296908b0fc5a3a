import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { BLACK, type EightBall, type Side } from '../rules/eight-ball.ts';
import { BALL } from '../rules/table.ts';
import type { Stage } from './stage.ts';

/** Measures of a panel. `first` is the x of its first slot, and `step` the distance between two slots. */
const PANEL = { w: 502, h: 102, y: 66, first: 117, step: 56, slotY: 43, badge: [49, 44], group: [25, 77] } as const;
/** Number of a panel's first slot. The page uses these numbers. */
const FIRST_SLOT = 3;
const X = { Player_1: 270, Player_2: 1650 };
const TRAY = { x: 430, y: 66, w: 826, h: 68, first: 49, slotY: 32 };
/** Place of the black ball behind the tray. The ball must be potted last, and is pale until then. */
const LAST = { x: 872, y: 66, size: 68, pale: 65 };
const CLOCK = { x: 1650, y: 66, w: 488, h: 68 };
/** Sizes of the signs that show who plays a side, and which balls belong to it. They are readable on a phone. */
const SIGN = { w: 54, h: 32 };
const GROUP = 38;
/** The crosses for fouls are on the lower edge of the tray, beside the sign for the side's balls. */
const FOULS = { w: 185, h: 62, x: 146, y: 116 };
const FLY = 0.45;

/** Shows whose turn it is, the potted balls, and the clock. */
export class Hud {
  private readonly layer: Layer;
  private readonly panels: { [side in Side]?: Thing } = {};

  constructor(
    private readonly stage: Stage,
    private readonly rules: EightBall,
  ) {
    this.layer = stage.screen.layer('Gui', { parallax: 0 });
    if (rules.isSingle) this.showClock();
    else for (const side of ['Player_1', 'Player_2'] as const) this.showSide(side);
  }

  get gui(): Layer {
    return this.layer;
  }

  /** Moves a ball from its pocket to its place in a tray, counted from 1. */
  keep(ball: Thing, tray: Side | 'single', place: number): void {
    const { layer } = this;
    layer.add(ball);
    // The page reads here which side owns the ball, and in which slot of the side's panel it is.
    if (tray !== 'single') Object.assign(ball, { Owner: tray, Slot: FIRST_SLOT - 1 + place });
    ball.angle = 0;
    ball.width = ball.height = BALL;
    const to = this.slot(tray, place);
    layer.time.to(ball, to, FLY);
    ball.zoom = 0.5;
    layer.time.to(ball, { zoom: 1 }, FLY);
  }

  private slot(tray: Side | 'single', place: number): { x: number; y: number } {
    if (tray === 'single')
      return {
        x: TRAY.x - TRAY.w / 2 + TRAY.first + PANEL.step * (place - 1),
        y: TRAY.y - TRAY.h / 2 + TRAY.slotY,
      };
    const along = PANEL.first + PANEL.step * (place - 1);
    return this.onPanel(tray, along, PANEL.slotY);
  }

  /** The second side's panel is a mirror image of the first one. */
  private onPanel(side: Side, x: number, y: number): { x: number; y: number } {
    const aside = x - PANEL.w / 2;
    return { x: X[side] + (side === 'Player_1' ? aside : -aside), y: PANEL.y - PANEL.h / 2 + y };
  }

  private showSide(side: Side): void {
    const { layer, rules } = this;
    const number = side === 'Player_1' ? 1 : 2;
    const panel = layer.picture(`gui_player_${number}`, X[side], PANEL.y, PANEL.w, PANEL.h);
    this.panels[side] = panel;
    panel.follows(() => {
      panel.frame = rules.side === side ? 1 : 0;
    });
    const badge = this.onPanel(side, ...PANEL.badge);
    layer.picture('gui_players_type', badge.x, badge.y, SIGN.w, SIGN.h, { animation: side });
    const group = this.onPanel(side, ...PANEL.group);
    const animation = number === 1 ? 'Whole' : 'Striped';
    layer.picture('gui_indicator', group.x, group.y, GROUP, GROUP, { animation });
    this.showFouls(side, this.onPanel(side, FOULS.x, FOULS.y));
  }

  /** Shows the fouls of a side. The third foul loses the game. */
  private showFouls(side: Side, { x, y }: Point): void {
    const { layer, stage } = this;
    const marks = layer.picture('gui_fouls', x, y, FOULS.w, FOULS.h);
    marks.follows(() => {
      const fouls = Math.min(3, stage.world.globals[`${side}_Fouls`]);
      if (fouls > marks.frame) spring(layer, marks, 1.5, 0.4);
      marks.frame = fouls;
    });
  }

  private showLast(): void {
    const { layer, rules } = this;
    const { x, y, size, pale } = LAST;
    layer.picture('gui_black', x, y, size, size);
    const ball = layer.picture('balls', x, y - 2, BALL, BALL, { frame: BLACK, opacity: pale });
    ball.follows(() => {
      if (!rules.isBlackNext || ball.opacity > pale) return;
      ball.opacity = 100;
      spring(layer, ball, 1.8, 0.5);
    });
  }

  private showClock(): void {
    const { layer, stage } = this;
    const { globals } = stage.world;
    this.showFouls('Player_1', { x: TRAY.x - TRAY.w / 2 + FOULS.x, y: TRAY.y - PANEL.h / 2 + FOULS.y });
    layer.picture('gui_single_player', TRAY.x, TRAY.y, TRAY.w, TRAY.h);
    this.showLast();
    layer.picture('gui_time', CLOCK.x, CLOCK.y, CLOCK.w, CLOCK.h);
    const two = (number: number) => String(number).padStart(2, '0');
    const time = stage.write(layer, 'time_font', () => `TIME ${two(globals.Minutes)}:${two(globals.Seconds)}`);
    time.place(CLOCK.x, CLOCK.y - 3);
    // The time turns red in the last half minute.
    time.follows(() => {
      time.tint = globals.Minutes === 0 && globals.Seconds <= 30 ? 0xff8a6a : 0xffffff;
    });
  }
}
