import { Sprite } from 'pixi.js';
import { isIOS } from '../../../platform/device.ts';
import { back } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { boxIn } from '../gfx/bounds.ts';
import type { Desk } from './desk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import { ToolActions } from './tool-actions.ts';

const PRESS = { scale: 1.3, time: 0.17 };
const EDGE = 10;

/** The buttons that a level can have, and their actions. */
export class LevelButtons {
  readonly playBtn: MovieClipExt | null;
  readonly soundBtn: MovieClipExt | null;
  readonly nextBtn: MovieClipExt | null;
  readonly restartBtn: MovieClipExt | null;
  readonly pauseBtn: MovieClipExt | null;
  readonly actionBtns: readonly MovieClipExt[];
  /** The buttons of the level selection. */
  readonly selectionBtns: readonly MovieClipExt[];
  private readonly moreGames: Sprite | null;
  private readonly pressed = new Map<MovieClipExt, Tween>();
  /** Actions of the pressed buttons. They run when the press animation has ended. */
  private readonly actions = new Map<MovieClipExt, (() => void) | null>();

  constructor(private readonly desk: Desk) {
    const named = (name: string) => desk.getElementByName(name);
    this.playBtn = named('playBtn');
    this.soundBtn = named('soundBtn');
    this.nextBtn = named('nextBtn') ?? named('nextBtnSelection');
    this.restartBtn = named('restartBtn');
    this.pauseBtn = named('pauseBtn');
    this.actionBtns = desk.getElementsByLayerName('ActionBtn');
    for (const element of desk.getElementsByLayerName('AndroidCloseWindow')) element.visible = false;
    if (this.restartBtn) this.restartBtn.visible = false;
    if (this.nextBtn) this.nextBtn.visible = desk.tools.toolsArr.length === 0;
    this.selectionBtns = desk.isSelectionLevel ? desk.getElementsByNamePrefix('level_btn') : [];
    // Pictures can't be downloaded on iOS.
    const screenShotBtn = named('screenShotBtn');
    if (screenShotBtn && isIOS()) screenShotBtn.visible = false;
    this.lockLevels();
    this.moreGames = this.makeMoreGames();
    this.updateSoundBtn();
  }

  /** Whether one of the main buttons is visible. */
  get areShown(): boolean {
    return [this.playBtn, this.nextBtn, this.soundBtn].some((button) => button?.visible && button.alpha > 0.5);
  }

  updateSoundBtn(): void {
    this.soundBtn?.gotoAndStop(this.desk.main.sounds.muted ? 1 : 0);
  }

  onResize({ left, bottom }: Desk['seen']): void {
    const { nextBtn, moreGames } = this;
    if (nextBtn) nextBtn.position.set(650, bottom - boxIn(nextBtn, nextBtn).height / 2 - EDGE);
    moreGames?.position.set(left + EDGE, bottom - moreGames.height - EDGE);
  }

  /** Presses the first button under the pointer. Returns true if the press must not reach anything else. */
  press(): boolean {
    const { desk, pauseBtn, playBtn, restartBtn, nextBtn, soundBtn } = this;
    const hits = (button: MovieClipExt | null) => button?.visible === true && desk.hitsButton(button);
    if (hits(pauseBtn)) return this.take(pauseBtn!, () => desk.showPauseWindow());
    const action = this.actionBtns.find((button) => button.alpha > 0 && hits(button));
    if (action) return this.act(action);
    const chosen = this.selectionBtns.find((button) => button.curFrame === 0 && hits(button));
    if (chosen) return this.leave(chosen, () => desk.startNewGame(numberOf(chosen)));
    if (playBtn && desk.hitsButton(playBtn)) return this.leave(playBtn, () => desk.nextLevel());
    if (hits(restartBtn)) return this.leave(restartBtn!, () => this.restartClick());
    if (hits(nextBtn)) return this.leave(nextBtn!, () => desk.finish.nextClick());
    if (hits(soundBtn)) return this.take(soundBtn!, () => this.soundClick());
    const scroll = desk.tools.scroll.buttonAt((button) => button.alpha > 0 && hits(button));
    if (scroll) return this.take(scroll.button, scroll.run);
    desk.tools.press();
    return false;
  }

  /** Whether the host's MORE GAMES button is at this place and can be pressed. */
  offersMoreGames(x: number, y: number): boolean {
    const { moreGames, desk } = this;
    const { main, isBusy, paused } = desk;
    if (!moreGames || isBusy || paused || main.paused || main.fullStop) return false;
    return boxIn(moreGames, main).contains(x, y);
  }

  /**
   * Presses the sound button if the pointer is on it. The pause window calls this, because the button works there, too.
   */
  pressSound(): boolean {
    const { soundBtn, desk } = this;
    return soundBtn !== null && desk.hitsButton(soundBtn) && this.take(soundBtn, () => this.soundClick());
  }

  /**
   * Plays the press animation of a button, then runs `action`. If the button is pressed again before that, `action`
   * runs at once.
   */
  animateBtnClick(button: MovieClipExt, action: (() => void) | null): void {
    const { main, tweens } = this.desk;
    this.actions.set(button, action);
    this.pressed.get(button)?.stop(true);
    const { scaleX, scaleY } = button;
    const to = { scaleX: scaleX * PRESS.scale, scaleY: scaleY * PRESS.scale };
    const done = () => {
      button.scale.set(scaleX, scaleY);
      this.pressed.delete(button);
      const run = this.actions.get(button);
      this.actions.delete(button);
      run?.();
    };
    this.pressed.set(button, tweens.to(button, to, PRESS.time, { ease: back.in, repeat: 1, reflect: true, done }));
    main.playSpriteSound(main.sounds.hasSpriteName('BtnSound') ? 'BtnSound' : 'click1');
  }

  /** Shows a button that grows from nothing to its size. */
  animateBtnApear(button: MovieClipExt, delay = 0): void {
    const { scaleX, scaleY } = button;
    screenOpened();
    button.visible = true;
    button.scale.set(0.001);
    this.desk.tweens.to(button, { scaleX, scaleY }, 0.3, { ease: back.out, delay });
  }

  private take(button: MovieClipExt, action: (() => void) | null): true {
    this.animateBtnClick(button, action);
    return true;
  }

  /** Presses a button that opens another level. Until that level is there, all other presses are ignored. */
  private leave(button: MovieClipExt, action: () => void): true {
    this.desk.isBusy = true;
    return this.take(button, action);
  }

  private act(button: MovieClipExt): true {
    const run = () => this.runAction(button.name);
    if (!this.desk.setup.choiceBtns?.includes(button.name)) return this.take(button, run);
    run();
    return this.take(button, null);
  }

  private runAction(name: string): void {
    const { actionBtns = {} } = this.desk.setup;
    if (actionBtns[name]) new ToolActions(this.desk, actionBtns[name]).start();
  }

  private restartClick(): void {
    this.desk.startNewGame(0);
    void this.desk.main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: 'game' });
  }

  private soundClick(): void {
    const { main } = this.desk;
    main.mute(!main.sounds.muted);
  }

  /** Locks the buttons of the level selection. A level is open if the player has finished the one before it. */
  private lockLevels(): void {
    const { passedLevels } = this.desk;
    const sorted = [...this.selectionBtns].sort((a, b) => numberOf(a) - numberOf(b));
    sorted.forEach((button, i) => {
      const isOpen = i === 0 || passedLevels.includes(numberOf(sorted[i - 1]!));
      button.gotoAndStop(isOpen ? 0 : 1);
    });
  }

  /** Creates the host's MORE GAMES button. Only level 0 has it. */
  private makeMoreGames(): Sprite | null {
    const { desk } = this;
    const { moreGames } = desk.main;
    if (desk.curLevel !== 0 || !moreGames) return null;
    const button = desk.levels.addChild(new Sprite(moreGames.texture));
    button.scale.set(0.3);
    desk.refitFor(moreGames.texture);
    return button;
  }
}

const numberOf = ({ name }: MovieClipExt) => Number.parseInt(/level_btn(\d+)/i.exec(name)?.[1] ?? '0', 10);
