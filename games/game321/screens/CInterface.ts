import { Container, type Sprite, type Texture } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap, createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { cutGrid } from '../../../platform/sheet.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';
import { course } from '../rules/shots.ts';
import { texts } from '../texts.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import type { CGame } from './CGame.ts';
import { lettering } from './lettering.ts';

const CALLS = { x: 640, y: 184 };
const ROW = { x: 400, y: 743, panel: { x: -60, y: -20 } };
const SCORE = { x: 684, y: 9 };
const ROLL = 0.5;
/** Frames of a target's icon. */
const ICON = { hit: 0, available: 1, nohit: 2 };

const match = () => globals.s_oGame as CGame;

/** Everything in front of the game: buttons, the calls "READY" and "PULL", the row of targets and the score. */
export class CInterface extends CornerScreen {
  private readonly calls: Container;
  private readonly call: GameText;
  private readonly row: Container;
  private readonly icons: Sprite[];
  private readonly iconFrames: Texture[];
  private readonly score: NumberText;
  private shownScore = 0;
  private rolling: Tween | undefined;
  private _oTweenText: Tween | undefined;
  private goOn: (() => void) | undefined;

  constructor(parent: Layer) {
    super('s_oInterface', parent);
    const { layer } = this;
    this.calls = layer.addChild(new Container());
    this.calls.position.set(CALLS.x, CALLS.y);
    this.calls.alpha = 0;
    this.calls.addChild(createCentred(getSprite('advice_panel')));
    this.call = this.calls.addChild(
      new GameText(texts.TEXT_PREPARE, 0, 0, { ...lettering(44), baseline: 'middle', wrap: 400 }),
    );

    this.row = layer.addChild(new Container());
    const { x, y } = ROW.panel;
    this.row.addChild(createBitmap(getSprite('bottom_panel'))).position.set(x, y);
    const icons = getSprite('skeet_icon');
    const width = Math.max(1, icons.width / 3);
    this.iconFrames = cutGrid(icons, width, icons.height, 3);
    this.icons = course.SHOT.map((_, i) =>
      this.row.addChild(createCentred(this.iconFrames[ICON.available]!, i * width, 0)),
    );
    this.score = this.row.addChild(new NumberText('', SCORE.x, SCORE.y, { ...lettering(28), align: 'right' }));

    const exit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    exit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    this.addCorners({ right: [exit, 'audio', 'fullscreen'] });
  }

  /** Counts up to the new total, from the number that is visible. */
  refreshScore(total: number): void {
    const { layer, score } = this;
    const from = this.shownScore;
    const count = (part: number) => {
      this.shownScore = from + (total - from) * part;
      score.setNumber(Math.round(this.shownScore));
    };
    this.rolling?.stop();
    this.rolling = layer.tweens.value(0, 1, ROLL, count, { ease: cubic.out });
  }

  /** Shows "READY", then "PULL". */
  startText(): void {
    const { calls, call } = this;
    const { tweens } = this.layer;
    call.setText(texts.TEXT_PREPARE);
    call.alpha = 0;
    tweens.stop(calls);
    tweens.to(calls, { alpha: 1 }, 0.5);
    tweens.to(call, { alpha: 1 }, 0.5);
    this._oTweenText = tweens.to(call, { alpha: 0 }, 0.5, { delay: 1, done: () => this.callPull() });
  }

  /** Pauses or resumes the calls. */
  setTweenPause(isPaused: boolean): void {
    if (!this._oTweenText) return;
    if (isPaused) this.goOn ??= this.layer.tweens.halt();
    else {
      this.goOn?.();
      this.goOn = undefined;
    }
  }

  setSkeetInfo(index: number, result: number): void {
    const icon = this.icons[index];
    if (!icon) return;
    icon.texture = this.iconFrames[result === settings.SKEET_DESTROYED ? ICON.hit : ICON.nohit]!;
    icon.scale.set(1.9);
    this.layer.tweens.to(icon.scale, { x: 1, y: 1 }, 0.45, { ease: quad.out });
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    this.row.position.set(ROW.x, ROW.y - offsetY);
  }

  private callPull(): void {
    const { calls, call } = this;
    const { tweens } = this.layer;
    call.setText(texts.TEXT_PULL);
    call.alpha = 1;
    call.scale.set(1.35);
    tweens.to(call.scale, { x: 1, y: 1 }, 0.25, { ease: quad.out });
    match().startStage();
    playSound('pull', 1, false);
    this._oTweenText = tweens.to(calls, { alpha: 0 }, 1, { delay: 0.5 });
  }

  private _onExit(): void {
    new CAreYouSurePanel();
    match().setStartGame(false);
  }
}
