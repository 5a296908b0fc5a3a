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

/** The running game: its display, clock and states, and the data that the states share. */
export class Game {
  /** Size in the game's own pixels. The two numbers are swapped when the device is turned. */
  width = LONG;
  height = SHORT;
  /** Settings and records. The same object is used until the page closes. */
  projectInfo = newProjectInfo();
  /**
   * Whether a player has struck a ball since the page was opened. Then nobody needs the hint that shows how to strike.
   */
  hasStruck = false;
  /** In percent. */
  loaderInfo = { loaderProgress: 0 };
  /** State of the current match. Null while no match is open. */
  gameInfo: GameInfo | null = null;
  readonly pictures = new Pictures();
  /** Animations. They end when the state changes. */
  readonly tweens = new Tweens();
  readonly sounds: WebSounds;
  readonly sound: SoundSwitch;
  /** Files that load while the menu is open, and the loaded share of the files that a match needs, from 0 to 1. */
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
  /** Address of the host's picture that the button for more games shows now. */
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
    // The notices load before the sounds, because they contain the button that ends a pause.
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
    /** Starts a state at the next step. The first call also opens the display. */
    start: (key: string): void => {
      const next = this.states.get(key);
      if (!next) return;
      this.next = next;
      this.state.current = key;
      if (!this.display) void this.open();
    },
  };

  /** Whether the device is held upright. The host's answer counts more than the shape of the window. */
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

  /** Shows the host's own picture on the button for more games, once the host has one. */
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

  /** Asks the host to report when the device is turned. Each match asks again, because some hosts forget it. */
  hearHostTurn(): void {
    this.sdk.onOrientationChange(this.turn);
  }

  /** Sets the game's size to portrait or landscape, as the device is held now. */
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
    // The device may have been turned without a report from the host.
    this.turn();
    this.tweens.clear();
    for (const left of this.stage.removeChildren()) left.destroy({ children: true });
    // A press that began in one state has no effect in the next.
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
