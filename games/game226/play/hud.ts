import type { Container, Sprite } from 'pixi.js';
import { clockText, Digits } from '../engine/digits.ts';
import type { Game } from '../engine/game.ts';
import { pictureInfo } from '../picture-list.ts';
import type { GameInfo, RackName } from '../rules/game-info.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';

const FOOT = { x: 0.5, y: 1 };
const LEFT_FOOT = { x: 0, y: 1 };
/** Pixels from the bottom of a panel to the bottom of the text in its middle. */
const TEXT_UP = 12;

interface Rack {
  view: Container;
  /** Icons of the balls, by the balls' ids. */
  icons: Map<number, Sprite>;
  eight: Sprite;
}

/** Shows the state of the match around the table: score, time, whose turn it is, and the balls that are left. */
export class Hud {
  /** Panels behind the numbers. They are drawn below the table. */
  readonly base = group();
  readonly view = group();
  private readonly panels: readonly Sprite[];
  private readonly timer: Digits;
  private readonly score: Digits;
  private readonly multiplier: Digits;
  private readonly racks: Record<RackName, Rack>;
  private readonly arrows: readonly [Sprite, Sprite];
  private readonly icons: readonly [Sprite, Sprite];

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
  ) {
    const { pictures, projectInfo } = game;
    const alone = projectInfo.mode === 1;
    this.panels = [{ x: 1, y: 1 }, FOOT, LEFT_FOOT].map((anchor) => sprite(pictures, 'guiPanel1', 0, 0, anchor));
    [this.multiplier, this.score, this.timer] = ['x1', '0', '0:00'].map((text) => {
      const made = new Digits(pictures, 56, FOOT);
      made.text = text;
      return made;
    }) as [Digits, Digits, Digits];
    this.racks = { solids: this.newRack('solids'), stripes: this.newRack('stripes') };
    this.arrows = [sprite(pictures, 'turnArrow', 0, 0, FOOT), sprite(pictures, 'turnArrow', 0, 0, FOOT)];
    this.icons = alone
      ? [sprite(pictures, 'humanIcon', 0, 0, LEFT_FOOT), sprite(pictures, 'aiIcon', 0, 0, LEFT_FOOT)]
      : [sprite(pictures, 'humanIcon', 0, 0, LEFT_FOOT, 1), sprite(pictures, 'humanIcon', 0, 0, LEFT_FOOT, 2)];
    this.base.addChild(...this.panels);
    const texts = group(this.multiplier, this.score, this.timer);
    // Score, time and multiplier exist only in a match against the computer.
    texts.visible = this.base.visible = alone;
    this.view.addChild(this.racks.solids.view, this.racks.stripes.view, ...this.arrows, ...this.icons, texts);
    if (projectInfo.tutorial) this.view.visible = this.base.visible = false;
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    const middle = upright ? w / 2 + 25 : w / 2;
    const foot = upright ? 100 : h - 40;
    const { w: wide } = pictureInfo('guiPanel1');
    const [left, centre, right] = this.panels as [Sprite, Sprite, Sprite];
    centre.position.set(middle, foot);
    left.position.set(middle - wide / 2 - 20, foot);
    right.position.set(middle + wide / 2 + 20, foot);
    this.score.position.set(middle, foot - TEXT_UP);
    this.multiplier.position.set(left.x - wide / 2, foot - TEXT_UP);
    this.timer.position.set(right.x + wide / 2, foot - TEXT_UP);
    const [own, other] = this.icons;
    const [first, second] = this.arrows;
    for (const icon of this.icons) icon.scale.set(upright ? 0.9 : 1);
    if (upright) {
      own.position.set(170, h - 95);
      other.position.set(170, h);
      first.position.set(125, h - 110);
      second.position.set(125, h - 20);
    } else {
      own.position.set(120, h - 20);
      other.position.set(w - 120 - other.width, h - 20);
      first.position.set(75, h - 40);
      second.position.set(w - 75, h - 40);
    }
    second.scale.x = upright ? 1 : -1;
    this.layRacks();
  }

  /** Places the balls of each player on that player's side. */
  private layRacks(): void {
    const { width: w, height: h, upright } = this.game;
    const first = this.info.p1Rack ?? 'solids';
    const second = first === 'solids' ? 'stripes' : 'solids';
    const place = (rack: RackName, side: 0 | 1) => {
      if (upright) this.racks[rack].view.position.set(w / 2 + 25, h - (side ? 10 : 100));
      else this.racks[rack].view.position.set(((side ? 3 : 1) * w) / 4, h - 40);
    };
    place(first, 0);
    place(second, 1);
  }

  /** Runs in each step. Shows whose turn it is and, once the groups are known, which balls are left to play. */
  update(): void {
    const { info, racks } = this;
    this.layRacks();
    const given = info.p1Rack !== undefined;
    for (const { icons } of Object.values(racks))
      for (const [id, icon] of icons) icon.visible = given && !info.pottedBallArray.includes(id);
    const onEight = [
      info.p1TargetType === '8 BALL' && (info.p1Rack ?? 'stripes'),
      info.p2TargetType === '8 BALL' && (info.p2Rack ?? 'stripes'),
    ];
    for (const name of ['solids', 'stripes'] as const) racks[name].eight.visible = onEight.includes(name);
    const frames = this.game.pictures.frames('turnArrow');
    this.arrows.forEach((arrow, i) => {
      arrow.texture = frames[info.turn === `p${i + 1}` ? 1 : 0]!;
    });
    this.multiplier.text = `x${info.multiplier}`;
  }

  showScore(score: number): void {
    this.score.text = String(score);
  }

  showTime(): void {
    this.timer.text = clockText(this.info.time);
  }

  /** Shows the new multiplier, which grows to its full size. */
  growMultiplier(): void {
    this.multiplier.text = `x${this.info.multiplier}`;
    this.game.tweens.stop(this.multiplier.scale);
    this.multiplier.scale.set(42 / 56);
    this.game.tweens.to(this.multiplier.scale, { x: 1, y: 1 }, 2);
  }

  private newRack(name: RackName): Rack {
    const { pictures } = this.game;
    const view = group(sprite(pictures, 'rackBG', 1, 0, FOOT));
    const sheet = name === 'solids' ? 'guiSolids' : 'guiStripes';
    const icons = new Map<number, Sprite>();
    for (let k = 0; k < 7; k++) {
      const icon = sprite(pictures, sheet, 50 * k - 200, 7, LEFT_FOOT, k);
      icon.visible = false;
      icons.set(k + (name === 'solids' ? 1 : 9), icon);
      view.addChild(icon);
    }
    const eight = sprite(pictures, '8ball', -185, -11, LEFT_FOOT);
    eight.visible = false;
    view.addChild(eight);
    return { view, icons, eight };
  }
}
