import type { Container, Texture } from 'pixi.js';
import { FrameClock } from '../../../platform/clock.ts';
import { Display } from '../../../platform/display.ts';
import { fitAll } from '../../../platform/fit.ts';
import { LaterFiles } from '../../../platform/later-files.ts';
import type { Load } from '../../../platform/loading.ts';
import { publish } from '../../../platform/page-names.ts';
import { RunningGame } from '../../../platform/running-game.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import { WebSounds } from '../../../platform/sound.ts';
import { soundLoads } from '../../../platform/sound-files.ts';
import { firstWorking } from '../../../platform/storage.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { onWindowSize, windowSize } from '../../../platform/window-size.ts';
import { hearHost } from '../../../shell/host-pause.ts';
import { Sdk } from '../../../shell/sdk.ts';
import soundTable from '../assets/tables/sounds.json';
import { newProjectInfo } from '../project-info.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { Pictures } from './pictures.ts';
import { Pointer } from './pointer.ts';
import { SOUND_FILES, SoundSwitch } from './sound.ts';
import type { State } from './state.ts';

const LONG = 1920;
const SHORT = 1080;

/** The running game: its window, its clock, its states, and what they share. */
export class Game {
  /** In the game's pixels; they change with the way in which the device is held. */
  width = LONG;
  height = SHORT;
  /** Kept for as long as the page runs. */
  projectInfo = newProjectInfo();
  /** Somebody has struck a ball since the page was opened: he knows how. */
  hasStruck = false;
  /** In percent. */
  loaderInfo = { loaderProgress: 0 };
  /** Of the game that is being played. */
  gameInfo: GameInfo | null = null;
  readonly pictures = new Pictures();
  /** They end with their state. */
  readonly tweens = new Tweens();
  readonly sounds: WebSounds;
  readonly sound: SoundSwitch;
  /** What comes behind the menu, and how much of what a game needs is there, from 0 to 1. */
  readonly later: LaterFiles;
  playLoaded = 0;
  readonly sdk: Sdk;
  readonly store;
  /** Whether the player aims with a finger. */
  readonly touch = navigator.maxTouchPoints > 0 || 'ontouchstart' in window;
  pointer!: Pointer;
  stage!: Container;
  private display!: Display;
  private readonly running: RunningGame;
  private readonly states = new Map<string, State>();
  private current: State | null = null;
  private next: State | null = null;
  /** Of the host's picture that is there. */
  private moreGamesAddress = '';

  constructor(private readonly element: string) {
    const clock = new FrameClock(() => this.step(), { rate: 60, draw: (between) => this.draw(between) });
    this.running = new RunningGame({ clock });
    this.sounds = new WebSounds(this.running.silence);
    this.sound = new SoundSwitch(this.sounds);
    const { load } = this.pictures;
    const play: Load[] = [load('cloth'), load('tableTop'), load('play')].map((one) => async () => {
      await one();
      this.playLoaded += 1 / play.length;
    });
    const effects = soundLoads(this.sounds, ...SOUND_FILES, soundTable).effects;
    // Who pauses at once must find the way on: its sign comes before the sounds.
    this.later = new LaterFiles({ windows: [load('windows')], play, notices: [load('notices')], effects });
    this.sdk = new Sdk(window, () => this.running.causes.has('host'));
    this.store = firstWorking(this.sdk.store);
    hearHost(this.running.causes);
    publish<Game>(this, ['projectInfo', 'gameInfo', 'loaderInfo']);
  }

  readonly state = {
    /** The running state's key. */
    current: '',
    add: (key: string, state: State): void => {
      state.game = this;
      this.states.set(key, state);
    },
    /** Begins with the next step; the first one opens the game's window. */
    start: (key: string): void => {
      const next = this.states.get(key);
      if (!next) return;
      this.next = next;
      this.state.current = key;
      if (!this.display) void this.open();
    },
  };

  /** Whether the device is held upright; the host knows best. */
  get upright(): boolean {
    return this.height > this.width;
  }

  private async open(): Promise<void> {
    this.display = await Display.open({
      parent: document.getElementById(this.element) ?? document.body,
      fit: (width, height) => fitAll(width, height, this.width, this.height),
      seeThrough: true,
    });
    const { canvas, stage, toGame } = this.display;
    this.stage = stage;
    this.pointer = new Pointer(
      stage,
      () => this.sound.Play('ballHit', 0.24),
      (atButton) => {
        canvas.style.cursor = atButton ? 'pointer' : '';
      },
    );
    this.running.hearFingers(canvas, this.pointer, toGame);
    onWindowSize(this.turn);
    this.hearHostTurn();
    this.turn();
    this.running.start();
  }

  /** The host's own picture for its button, whenever it comes. */
  async takeMoreGamesImage(): Promise<void> {
    const address = this.sdk.moreGamesImage();
    if (!address || address === this.moreGamesAddress) return;
    const take = (texture: Texture) => {
      if (texture.width <= 1) return;
      this.moreGamesAddress = address;
      this.pictures.replace('moreGames', texture);
      this.current?.resizeGame();
    };
    take(await loadTexture(address, take));
  }

  /** Asks the host to tell when the device is turned; some hosts forget it between two games. */
  hearHostTurn(): void {
    this.sdk.onOrientationChange(this.turn);
  }

  /** Takes the size for the way in which the device is held now. */
  private readonly turn = (): void => {
    const told = this.sdk.orientation();
    const { width, height } = windowSize();
    const upright = told ? told === 'portrait' : height > width;
    if (upright === this.upright) return;
    [this.width, this.height] = upright ? [SHORT, LONG] : [LONG, SHORT];
    this.display.resize();
    this.pointer.lose();
    this.current?.resizeGame();
  };

  private step(): void {
    if (this.next) this.enter(this.next);
    this.pointer.step();
    this.tweens.advance(1 / 60);
    if (!this.next) this.current?.update();
  }

  private enter(state: State): void {
    this.next = null;
    this.current?.shutdown();
    this.current = null;
    // The host may have turned without a word.
    this.turn();
    this.tweens.clear();
    for (const left of this.stage.removeChildren()) left.destroy({ children: true });
    // A press that began in one state means nothing in the next.
    this.pointer.spend();
    this.pointer.keeps = false;
    this.current = state;
    state.init();
    if (state.preload)
      void state.preload().then(() => {
        if (this.current === state) state.create();
      });
    else state.create();
  }

  private draw(between: number): void {
    if (!this.next) this.current?.draw(between);
    this.display.drawChanges();
  }
}
