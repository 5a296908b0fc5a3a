import type { Container, Sprite } from 'pixi.js';
import type { Tween } from '../../../platform/tweens.ts';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import type { FoulDisplays } from '../rules/rulings.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';

// Numbers of the notice's pictures, by the values of `FoulDisplays`.
const HIT: Partial<Record<FoulDisplays['foulDisplay1'], number>> = { '8 BALL': 0, MISS: 1, SOLIDS: 2, STRIPES: 3 };
const WANTED: Partial<Record<FoulDisplays['foulDisplay2'], number>> = { '8 BALL': 0, ANY: 2, SOLIDS: 2, STRIPES: 3 };
const SHOT: Partial<Record<FoulDisplays['foulDisplay3'], number>> = { CUSHION: 0, POTTED8BALL: 1, POTTEDCUEBALL: 2 };

const STAYS = 4;
/** Presses are ignored until the notice has this opacity, because the player hasn't seen it yet. */
const SEEN = 0.5;
/** If the notice shows both contacts and shots, they are this many pixels to the left and right of its middle. */
const ASIDE = 180;

/** Shows in pictures what a player has done wrong. A press closes the notice. Otherwise it closes by itself. */
export class FoulNotice {
  readonly view: Container;
  private readonly display1: Sprite;
  private readonly display2: Sprite;
  private readonly display3: Sprite;
  private readonly display4: Sprite;
  private timers: Tween[] = [];

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    /** Continues the game after the notice. */
    private readonly closed: () => void,
  ) {
    const { pictures } = game;
    this.display1 = sprite(pictures, 'illegalContacts', 0, -55);
    this.display2 = sprite(pictures, 'illegalContacts', 0, 95);
    this.display3 = sprite(pictures, 'illegalShots', 0, 18);
    this.display4 = sprite(pictures, 'illegalBreak', 0, 18);
    this.display1.addChild(sprite(pictures, 'cross', 150, 42));
    this.display2.addChild(sprite(pictures, 'tick', 150, 42));
    for (const display of [this.display3, this.display4]) display.addChild(sprite(pictures, 'cross', 136, 130));
    const displays = [this.display1, this.display2, this.display3, this.display4];
    this.view = group(sprite(pictures, 'foulDisplay'), sprite(pictures, 'foulHighlight', 0, 20), ...displays);
    this.view.visible = false;
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    this.view.position.set(upright ? w / 2 + 25 : w / 2, upright ? h / 2 : h / 2 - 75);
  }

  showFoulMessage(): void {
    const { info, view, game } = this;
    if (info.foulMessage === 'potted the cue ball') {
      // The notice for a potted cue ball appears only once in each match.
      if (info.scratchFoulShown) {
        this.closed();
        return;
      }
      info.scratchFoulShown = true;
    }
    info.gameRunning = info.foulDisplayComplete = false;
    // A thumb that already rests on the screen doesn't close the notice.
    game.pointer.spend();
    this.fill();
    Object.assign(view, { visible: true, alpha: 0 });
    const { tweens } = game;
    this.timers = [
      tweens.to(view, { alpha: 1 }, 1),
      tweens.to(view, { alpha: 0 }, 1, { delay: STAYS, done: () => this.close() }),
    ];
  }

  /** Runs in each step. A press closes the notice. */
  update(): void {
    const { pointer } = this.game;
    if (!this.view.visible || !pointer.closes) return;
    pointer.spend();
    if (this.view.alpha >= SEEN) this.close();
  }

  private close(): void {
    const { info } = this;
    // Otherwise the timers of this notice would close the next one.
    for (const timer of this.timers) timer.stop();
    this.view.visible = false;
    info.foulDisplayComplete = true;
    if (!info.rerack) info.gameRunning = true;
    this.closed();
  }

  private fill(): void {
    const { foulDisplay1, foulDisplay2, foulDisplay3, foulDisplay4 } = this.info;
    const show = (display: Sprite, name: 'illegalContacts' | 'illegalShots', frame: number | undefined) => {
      display.visible = frame !== undefined;
      if (frame !== undefined) display.texture = this.game.pictures.get(name, frame);
    };
    const scratched = foulDisplay3 === 'POTTEDCUEBALL';
    show(this.display1, 'illegalContacts', scratched ? undefined : HIT[foulDisplay1]);
    show(this.display2, 'illegalContacts', scratched ? undefined : WANTED[foulDisplay2]);
    show(this.display3, 'illegalShots', SHOT[foulDisplay3]);
    this.display4.visible = foulDisplay4 === 'CUSHIONONBREAK';
    const both = this.display1.visible && this.display3.visible;
    this.display1.x = this.display2.x = both ? -ASIDE : 0;
    this.display3.x = both ? ASIDE + 10 : 0;
  }
}
