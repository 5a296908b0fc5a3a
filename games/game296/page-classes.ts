import { Container, type Texture } from 'pixi.js';
import type { DepthObject } from '../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { globals } from '../../kits/class-per-file-studio/globals.ts';
import { tweensIn } from '../../kits/class-per-file-studio/Layer.ts';
import { createBitmap, range } from '../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../kits/class-per-file-studio/numbers.ts';
import { settings, visit } from './globals.ts';
import { CScenario } from './rules/CScenario.ts';
import { FlipBook } from './rules/FlipBook.ts';
import { CBall } from './screens/CBall.ts';
import type { CGame } from './screens/CGame.ts';
import { CGoalKeeper, frameOf } from './screens/CGoalKeeper.ts';
import { CHandSwipeAnim } from './screens/CHandSwipeAnim.ts';
import type { CInterface } from './screens/CInterface.ts';
import { CPlayer } from './screens/CPlayer.ts';
import { CStartBall } from './screens/CStartBall.ts';

// Figures and markers that scripts of the page can create, move and query. The game's own figures follow the rules.

/** Another physics world with the game's settings. Contacts of its ball count in the current series. */
class PageScenario extends CScenario {
  constructor() {
    super(settings, (globals.s_oGame as CGame | null) ?? {});
    visit.s_oScenario = this;
  }
}

class PageBall extends CBall {
  getX(): number {
    return this.at.ball.x;
  }

  getY(): number {
    return this.at.ball.y;
  }

  getScale(): number {
    return this.at.ball.scale;
  }

  setAngle(degrees: number): void {
    this.ball.angle = degrees;
  }
}

class PageKeeper extends CGoalKeeper {
  constructor(x: number, y: number, parent: Container) {
    super(x, y, parent, new FlipBook(settings.NUM_SPRITE_GOALKEEPER, settings), tweensIn(parent));
  }

  runAnim(movement: number): void {
    this.book.run(movement);
    this.show();
  }

  /** Advances the movement by one tick. Returns whether it continues. */
  update(): boolean {
    const goesOn = this.book.step(globals.s_iTimeElaps);
    this.show();
    return goesOn;
  }

  getAnimType(): number {
    return this.book.movement;
  }

  getFrame(): number {
    return this.book.frame;
  }

  getAnimArray(): Texture[] {
    const { movement } = this.book;
    return range(0, settings.NUM_SPRITE_GOALKEEPER[movement]! - 1).map((frame) => frameOf(movement, frame));
  }

  viewFrame(frames: readonly Texture[], frame: number): void {
    this.picture.texture = frames[frame]!;
    this.picture.visible = true;
  }

  hideFrame(frames: readonly Texture[], frame: number): void {
    if (this.picture.texture === frames[frame]) this.picture.visible = false;
  }

  override show(): void {
    super.show();
    this.picture.visible = true;
  }

  setAlpha(alpha: number): void {
    this.container.alpha = alpha;
  }

  setVisible(visible: boolean): void {
    this.container.visible = visible;
  }

  setPosition(x: number, y: number): void {
    this.container.position.set(x, y);
  }

  getX(): number {
    return this.container.x;
  }

  getY(): number {
    return this.container.y;
  }
}

const KICKER_FADES = 0.25;

class PageKicker extends CPlayer {
  private readonly place: Container;
  private readonly start: Spot;
  private readonly tweens;

  constructor(x: number, y: number, parent: Container) {
    const { CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF, NUM_SPRITE_PLAYER } = settings;
    const place = parent.addChild(new Container());
    // At the position that the kicker has in a series, the pictures lie exactly where the game itself draws them.
    place.pivot.set(CANVAS_WIDTH_HALF - 150, CANVAS_HEIGHT_HALF - 320);
    place.position.set(x, y);
    super(place, new FlipBook([NUM_SPRITE_PLAYER], settings));
    this.place = place;
    this.start = { x, y };
    this.tweens = tweensIn(parent);
    this.show(true);
  }

  /** Advances the run-up by one tick. Returns whether it continues. The last picture stays visible. */
  animPlayer(): boolean {
    const goesOn = this.book.step(globals.s_iTimeElaps);
    if (goesOn) this.show(true);
    return goesOn;
  }

  getFrame(): number {
    return this.book.frame;
  }

  setVisible(visible: boolean): void {
    this.place.visible = visible;
  }

  setPosition(x: number, y: number): void {
    this.place.position.set(x, y);
  }

  getX(): number {
    return this.place.x;
  }

  getY(): number {
    return this.place.y;
  }

  getStartPos(): Spot {
    return this.start;
  }

  /** After fading out, the kicker is ready for another run-up. */
  animFade(alpha: number): void {
    const { place, book, tweens } = this;
    tweens.stop(place);
    tweens.to(place, { alpha }, KICKER_FADES, {
      done: () => {
        if (alpha !== 0) return;
        place.visible = false;
        book.run(0);
        this.show(true);
      },
    });
  }
}

class PageGoal implements DepthObject {
  private readonly picture;

  constructor(x: number, y: number, image: Texture, parent: Container) {
    this.picture = parent.addChild(createBitmap(image));
    this.setPosition(x, y);
  }

  setPosition(x: number, y: number): void {
    this.picture.position.set(x, y);
  }

  getObject(): Container {
    return this.picture;
  }

  getDepthPos(): number {
    return settings.GOAL_SPRITE_SWAP_Y;
  }

  unload(): void {
    this.picture.destroy();
  }
}

class PageStartBall extends CStartBall {
  setPosition(x: number, y: number): void {
    this.picture.position.set(x, y);
  }
}

const HAND_FADES = 0.25;

class PageHand extends CHandSwipeAnim {
  constructor(start: Spot, ends: readonly Spot[], image: Texture, parent: Container) {
    super(start, ends, image, parent.addChild(new Container()), tweensIn(parent));
  }

  setVisible(visible: boolean): void {
    this.picture.visible = visible;
  }

  fadeAnim(alpha: number): void {
    this.tweens.to(this.picture.parent!, { alpha }, HAND_FADES);
  }
}

/** Opens the game's own panel with the result. */
class PageWinPanel {
  show(score: number): void {
    (globals.s_oInterface as CInterface | null)?.createWinPanel(score);
  }
}

export const pageClasses = {
  CScenario: PageScenario,
  CBall: PageBall,
  CGoalKeeper: PageKeeper,
  CPlayer: PageKicker,
  CGoal: PageGoal,
  CStartBall: PageStartBall,
  CHandSwipeAnim: PageHand,
  CWinPanel: PageWinPanel,
};
