import { Container, Sprite, type Texture } from 'pixi.js';
import { screenOpened } from '../../../platform/pointers.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { boxIn, boxUnder, placeIn } from '../gfx/bounds.ts';
import type { GameMode } from '../modes/game-mode.ts';
import { ActionState } from './action-state.ts';
import { DeskHelper } from './desk-helper.ts';
import { DeskLayout } from './desk-layout.ts';
import { ElementSearch } from './element-search.ts';
import { FinishScreen } from './finish-screen.ts';
import { LevelButtons } from './level-buttons.ts';
import type { LevelMain } from './level-main.ts';
import { LevelsExt } from './levels-ext.ts';
import { LevelsTextField } from './levels-text-field.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import { SELECTION_LEVEL } from './pack.ts';
import { PauseWindow } from './pause-window.ts';
import { playIdly } from './random-runs.ts';
import type { Scene3D } from './scene-3d.ts';
import { type LevelSetup, readSetup, type SoundRecord } from './setup.ts';
import { ToolActions } from './tool-actions.ts';
import { LevelTools } from './tools/level-tools.ts';

/**
 * The first frame of a level counts at most this many milliseconds. Otherwise animations would jump, because building
 * the level takes longer.
 */
const FIRST_FRAME = 16;

/** Shows the levels of a game, one at a time. */
export class Desk extends Container {
  static current: Desk;

  readonly levels: LevelsExt;
  readonly deskHelper: DeskHelper;
  readonly layout: DeskLayout;
  /** Tweens and timers of the level. They stop while the pause window is open, and end with the level. */
  readonly tweens = new Tweens();
  readonly bg = new Sprite();
  private readonly search: ElementSearch;

  /** The number in the level's name. It is also 0 for the level selection. */
  curLevel = 0;
  /** Index of the level in the pack. */
  levelIndex = 0;
  isSelectionLevel = false;
  /** Numbers of the levels that the player has finished with the next button. */
  readonly passedLevels: number[] = [];
  /** Whether the level has just been built and hasn't run its first frame yet. */
  currentlyInitedLevel = false;
  /** Whether buttons and tools ignore presses. */
  isBusy = false;
  paused = false;
  /** Called on each press while the level is paused. */
  pauseClickFunction: (() => void) | null = null;
  /** Number of the level that the next button opens. If it is −1, the following level opens. */
  nextBtnClickLevel = -1;
  /** The player (1 or 2) with the higher score after the action "count". −1 without this action. */
  lastWinner = -1;
  /** The level's texts, by the number in their layer's name. */
  levelsTextFields: LevelsTextField[] = [];
  setup: LevelSetup = {};
  gameModes: GameMode[] = [];
  /** State that all actions of the level share. */
  actions = new ActionState();

  // Created again for each level.
  tools!: LevelTools;
  buttons!: LevelButtons;
  pauseWindow!: PauseWindow;
  finish!: FinishScreen;

  private wasMDown = false;
  private curSoundData: SoundRecord | null = null;
  /** Index of the level that opens behind the transition. */
  private opLevelAfterOvl = -1;
  private resumeTweens: (() => void) | null = null;

  constructor(readonly main: LevelMain) {
    super();
    Desk.current = this;
    main.addChild(this);
    this.addChild(this.bg);
    this.levels = this.addChild(new LevelsExt());
    this.search = new ElementSearch(this.levels.physicElements);
    this.layout = new DeskLayout(this);
    this.deskHelper = new DeskHelper(this);
  }

  get scene(): Scene3D | null {
    return this.deskHelper.scene;
  }

  /** Opens the level with this number, or the level selection. If the level doesn't exist, level 1 opens. */
  startNewGame(level: number, selection = false): void {
    const { main } = this;
    main.whenThere(main.game.needs?.(level) ?? [], () => this.goTo(level, selection));
  }

  private goTo(level: number, selection: boolean): void {
    const { levels } = this.main.levelsData;
    const placeOf = (name: string) => levels.findIndex((record) => record.name === name);
    const wanted = placeOf(selection ? SELECTION_LEVEL : `level${level}`);
    const found = wanted >= 0;
    const position = found ? wanted : Math.max(0, placeOf('level1'));
    this.curLevel = found ? level : placeOf('level1') >= 0 ? 1 : 0;
    this.isSelectionLevel = found && selection;
    const isSkipped =
      this.main.campaign.isTwoPlayersFightMode && readSetup(levels[position]!.levelSetup).isFightTable === true;
    if (isSkipped && levels[position + 1]) this.startNewGame(position + 1);
    else this.init(position);
  }

  restartLevel(): void {
    this.startNewGame(this.curLevel);
  }

  nextLevel(): void {
    this.startNewGame(this.curLevel + 1);
  }

  hasSelectionScreen(): boolean {
    return this.main.levelsData.levels.some(({ name }) => name === SELECTION_LEVEL);
  }

  /** Builds the level with this index. If the current level has a transition, the change happens behind it. */
  init(position: number): void {
    const overlay = this.getElementByName('changeOverlay_hidden');
    this.opLevelAfterOvl = position;
    if (overlay?.playLabel('show', () => this.changeBehind(overlay))) {
      overlay.visible = true;
      overlay.parent?.addChild(overlay);
      this.paused = false;
    } else this.build(position);
  }

  private changeBehind(overlay: MovieClipExt): void {
    this.levels.forget(overlay);
    overlay.removeFromParent();
    this.build(this.opLevelAfterOvl);
    this.levels.addChild(overlay);
    this.levels.physicElements.push(overlay);
    const hide = () => {
      this.levels.forget(overlay);
      overlay.destroy();
    };
    if (!overlay.playLabel('hide', hide)) hide();
  }

  private build(position: number): void {
    const { main, levels } = this;
    const record = main.levelsData.levels[position]!;
    this.levelIndex = position;
    screenOpened();
    this.tearDown();
    const setup = readSetup(record.levelSetup);
    this.setup = setup;
    this.layout.setBackground(record.bg);

    const before = [...levels.physicElements];
    const stood = new Map(before.map((element) => [element.name, element]));
    levels.initLevel(position);
    for (const element of levels.physicElements) element.gotoAndStop(0);
    if (setup.previesFrames)
      for (const old of before)
        if (old.name && old.layerName !== 'UI') this.getElementByName(old.name)?.copyStateFrom(old);
    this.collectTexts();

    this.tools = new LevelTools(this, stood);
    this.layout.levelBegins(setup);
    for (const element of this.getElementsByNamePostfix('_hidden')) element.visible = false;
    this.buttons = new LevelButtons(this);
    this.finish = new FinishScreen(this);
    playIdly(this);
    this.tools.begin();
    this.pauseWindow = new PauseWindow(this);
    this.onResize();
    if (setup.animateToolsApear) this.layout.slideIn();
    if (position <= 1) void main.sdk.trackScreen(position === 0 ? 'SCREEN_HOME' : 'SCREEN_SETTINGS');
    if (this.lastWinner >= 0)
      for (const element of this.getElementsByFolderName(`Winner${3 - this.lastWinner}`)) element.visible = false;
    this.lastWinner = -1;
    this.deskHelper.init(setup);
    this.startModes(setup);
    main.sounds.playMusic(setup.fonSound || main.sounds.music || 'fon');
    if (setup.initAction) new ToolActions(this, setup.initAction).start();
  }

  /** Ends everything that the last level has started. */
  private tearDown(): void {
    for (const mode of this.gameModes.splice(0)) mode.destroy();
    this.tools?.destroy();
    this.finish?.destroy();
    this.actions.stopAllSounds(this.main);
    this.actions = new ActionState();
    this.tweens.clear();
    // A screen shake may have left the desk out of its place.
    this.position.set(0);
    this.resumeTweens = null;
    this.currentlyInitedLevel = true;
    this.pauseClickFunction = null;
    this.nextBtnClickLevel = -1;
    this.isBusy = false;
    this.paused = false;
  }

  /**
   * Creates the texts of the level. Each layer "TextLayer0", "TextLayer1" … is one text. In the layer "Simple_Nums",
   * each element is a text.
   */
  private collectTexts(): void {
    this.levelsTextFields = [];
    for (let number = 0; ; number++) {
      const parts = this.getElementsByLayerName(`TextLayer${number}`);
      if (parts.length) this.levelsTextFields[number] = new LevelsTextField(parts);
      else if (number > 0) break;
    }
    for (const element of this.getElementsByLayerName('Simple_Nums')) new LevelsTextField([element]);
  }

  private startModes(setup: LevelSetup): void {
    for (const kind of this.main.game.modes ?? []) {
      kind.levelBegins?.(setup, this.main);
      if (setup[kind.flag] === true) this.gameModes.push(kind.make(setup));
    }
  }

  /** Runs one frame of the level. */
  update(milliseconds: number): void {
    const isFirst = this.currentlyInitedLevel && milliseconds > 1000 / 60;
    this.currentlyInitedLevel = false;
    const time = isFirst ? FIRST_FRAME : milliseconds;
    const isDown = this.main.isGamePressed;
    const wasDown = this.wasMDown;
    this.wasMDown = isDown;
    this.tweens.advance(time / 1000);
    // If a tween has just opened another level, that level starts with the next frame.
    if (this.currentlyInitedLevel) return;
    if (this.paused) this.pauseWindow.update(time, isDown && !wasDown);
    else this.run(time, isDown && !wasDown, !isDown && wasDown);
  }

  private run(time: number, isPress: boolean, isRelease: boolean): void {
    this.levels.update(time);
    this.scene?.update(time);
    if (this.isBusy || this.currentlyInitedLevel) return;
    if (isPress && (this.deskHelper.mDown() || this.buttons.press())) return;
    if (isRelease) this.tools.release(this.main.isTouchCancelled);
    this.tools.update(time, isPress);
    this.updateModes(time, isPress, isRelease);
    this.finish.update(time);
  }

  private updateModes(time: number, isPress: boolean, isRelease: boolean): void {
    const { gameModes } = this;
    for (const mode of [...gameModes]) {
      if (isPress) mode.onMDown();
      if (isRelease) mode.onMUp();
      if (!mode.completed) mode.update(time);
      // The mode may have opened another level.
      if (this.gameModes !== gameModes || !gameModes.includes(mode)) return;
      if (!mode.completed) continue;
      gameModes.splice(gameModes.indexOf(mode), 1);
      mode.destroy();
      this.tools.changeToNextTool();
      return;
    }
  }

  onResize(): void {
    // The first resize comes before the first level.
    if (!this.tools) return;
    this.layout.onResize();
    this.deskHelper.onResize();
    for (const mode of this.gameModes) mode.onResize();
    this.scene?.onResize?.();
  }

  /** Repeats the layout as soon as a picture that is still loading has arrived. */
  refitFor(texture: Texture): void {
    if (texture.dynamic) texture.off('update', this.onResize, this).on('update', this.onResize, this);
  }

  /** Shows the pause window. Everything that moves now is paused until `resume`. Tweens that start later run. */
  showPauseWindow(): void {
    if (this.paused) return;
    this.paused = true;
    screenOpened();
    this.resumeTweens = this.tweens.halt();
    this.pauseWindow.show();
  }

  /** Hides the pause window, then continues the level. */
  resume(): void {
    this.pauseWindow.hide(() => this.endPause());
  }

  /** Continues the level at once. For games that have their own pause window. */
  endPause(): void {
    this.paused = false;
    screenOpened();
    this.resumeTweens?.();
    this.resumeTweens = null;
  }

  getElementByName(name: string): MovieClipExt | null {
    return this.search.byName(name);
  }
  getElementsByName(name: string): MovieClipExt[] {
    return this.search.allByName(name);
  }
  getElementByNameInFolder(name: string, folder: string): MovieClipExt | null {
    return this.search.inFolder(folder).find((element) => element.name === name) ?? null;
  }
  getElementByNameInLayer(name: string, layer: string): MovieClipExt | null {
    return this.search.onLayer(layer).find((element) => element.name === name) ?? null;
  }
  /** Finds elements whose names contain the prefix, directly followed by digits. */
  getElementsByNamePrefix(prefix: string): MovieClipExt[] {
    return this.search.matching(`${prefix}\\d+`);
  }
  /** Finds elements whose names contain the prefix, followed by an underscore and more. */
  getElementsByNamePrefix_(prefix: string): MovieClipExt[] {
    return this.search.matching(`${prefix}_.+`);
  }
  getElementsByNamePostfix(postfix: string): MovieClipExt[] {
    return this.search.matching(`.+${postfix}`);
  }
  getElementsByLayerName(layer: string): MovieClipExt[] {
    return this.search.onLayer(layer);
  }
  getElementsByFolderName(folder: string): MovieClipExt[] {
    return this.search.inFolder(folder);
  }
  /** Returns the elements for a target: "layer:NAME", "folder:NAME" or the name of one element. */
  getTargets(target: string): MovieClipExt[] {
    return this.search.targets(target);
  }

  // The visible part of the level reaches from −left to −left + width, and from −top to −top + height.
  get_sWidthLevels(): number {
    return this.main.sWidth / this.levels.scale.x;
  }
  get_sHeightLevels(): number {
    return this.main.sHeight / this.levels.scale.y;
  }
  get_leftLevels(): number {
    return this.levels.x / this.levels.scale.x;
  }
  get_topLevels(): number {
    return this.levels.y / this.levels.scale.y;
  }

  /** The edges of the visible part of the level, in the level's units. */
  get seen(): { left: number; right: number; top: number; bottom: number } {
    const [left, top] = [-this.get_leftLevels(), -this.get_topLevels()];
    return { left, right: left + this.get_sWidthLevels(), top, bottom: top + this.get_sHeightLevels() };
  }

  /** Place of the pointer, in the level's units. */
  getMouseCoordsInLevels(): { x: number; y: number } {
    const { levels, main } = this;
    return { x: (main.mouseX - levels.x) / levels.scale.x, y: (main.mouseY - levels.y) / levels.scale.y };
  }

  /**
   * Whether the pointer is in the box around an element, even if the element is hidden. With `inFirstFrame`, the box
   * around its first frame counts, enlarged by the factor `growth`.
   */
  hitsMouse(element: Container & { framesList?: Container[] }, inFirstFrame = false, growth = 1): boolean {
    const { main } = this;
    if (!inFirstFrame) return boxIn(element, main).contains(main.mouseX, main.mouseY);
    const first = element.framesList?.[0];
    if (!first) return false;
    const box = boxUnder(first, placeIn(element, main));
    const [x, y] = [main.mouseX - box.x - box.width / 2, main.mouseY - box.y - box.height / 2];
    return Math.abs(x) <= (box.width * growth) / 2 && Math.abs(y) <= (box.height * growth) / 2;
  }

  /** Whether the pointer presses a button: it is on the button, and came down after the button appeared. */
  hitsButton(button: MovieClipExt): boolean {
    return this.hitsMouse(button) && this.main.presses(button);
  }

  /** Whether the pointer is on a tool, or one of the main buttons is visible. */
  hitsTools(): boolean {
    return this.tools.isUnderPointer() || this.buttons.areShown;
  }

  /** Plays the press animation of a button, then runs its action. */
  animateBtnClick(button: MovieClipExt, action: (() => void) | null): void {
    this.buttons.animateBtnClick(button, action);
  }

  /** Plays a tool's sound. With `keep`, a sound that is already playing doesn't start again. */
  playSoundData(sound: SoundRecord | null, keep = false): void {
    if (!sound || (keep && sound === this.curSoundData)) return;
    this.curSoundData = sound;
    const play = () => this.main.playSpriteSound(sound.name, sound.loop);
    if (sound.delay) this.tweens.after(sound.delay, play);
    else play();
  }

  stopSoundData(sound: SoundRecord | null): void {
    if (!sound) return;
    this.curSoundData = null;
    this.main.stopSpriteSound(sound.name);
  }
}
