import type { Touch } from '../../../platform/pointers.ts';
import { Main, type Services } from '../app/main.ts';
import { LatePicture } from '../gfx/atlas.ts';
import { Batching } from '../gfx/batching.ts';
import { Campaign } from '../modes/campaign.ts';
import { Desk } from './desk.ts';
import type { LevelGame } from './game.ts';
import { type LevelPack, lastLevelOf } from './pack.ts';

/** The root of a game whose screens are levels of a pack. */
export class LevelMain extends Main {
  declare static current: LevelMain;

  readonly levelsData: LevelPack;
  readonly lastLevel: number;
  readonly atlases: readonly Batching[];
  /** The main sheet. */
  readonly batch: Batching;
  /** The host's picture for the MORE GAMES button, if it has one. */
  readonly moreGames: LatePicture | null;
  /** Whether the current touch began on the MORE GAMES button. */
  private wantsMoreGames = false;
  readonly campaign = new Campaign();
  readonly desk: Desk;
  private readonly keyListeners = new Set<(code: string) => void>();
  private readonly heldKeys = new Set<string>();

  constructor(
    services: Services,
    readonly game: LevelGame,
  ) {
    super(services);
    this.levelsData = game.pack;
    this.lastLevel = lastLevelOf(game.pack);
    this.atlases = game.atlases.map(({ images }) => new Batching(this.canvas, images));
    this.batch = this.atlases[0]!;
    const address = this.sdk.moreGamesImage() || this.sdk.moreGamesAddress;
    this.moreGames = address ? new LatePicture(address) : null;
    void this.moreGames?.load();
    this.desk = new Desk(this);
  }

  getBatchByImName(name: string): Batching | null {
    return this.atlases.find((atlas) => atlas.has(name)) ?? null;
  }

  /** Opens a level, by default the first screen. */
  newGame(level = 0): void {
    this.desk.startNewGame(level);
    this.paused = false;
  }

  mute(muted = true): void {
    this.sounds.mute(muted);
    const volume = muted ? 0 : 1;
    // During the host's pause the volume isn't reported, because the game is silent anyway.
    if (!this.fullStop) void this.sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: volume, sfxVolume: volume });
    this.desk.buttons.updateSoundBtn();
  }
  unMute(): void {
    this.mute(false);
  }

  /** Returns a picture of the screen as a data URL. It includes the scene below the pictures. */
  picture(): string {
    const { display, ground } = this.services;
    const whole = document.createElement('canvas');
    whole.width = Math.trunc(this.sWidth);
    whole.height = Math.trunc(this.sHeight);
    const context = whole.getContext('2d')!;
    // A canvas loses its picture once the page has shown it. So it is drawn and copied without a pause between.
    this.desk.scene?.drawFrame?.(0);
    if (ground) context.drawImage(ground, 0, 0, whole.width, whole.height);
    display.draw();
    context.drawImage(display.canvas, 0, 0, whole.width, whole.height);
    return whole.toDataURL('image/png');
  }

  /** Calls `press` for each key that goes down. Returns a function that ends this. */
  hearKeys(press: (code: string) => void): () => void {
    this.keyListeners.add(press);
    return () => this.keyListeners.delete(press);
  }

  /** Whether a Control key is held. */
  get isControlDown(): boolean {
    return this.heldKeys.has('ControlLeft') || this.heldKeys.has('ControlRight');
  }

  override start(open: () => void = () => this.newGame()): void {
    this.services.running.hearKeys({
      press: (code) => {
        this.heldKeys.add(code);
        for (const press of [...this.keyListeners]) press(code);
        return undefined;
      },
      release: (code) => void this.heldKeys.delete(code),
    });
    super.start(open);
  }

  override press(x: number, y: number, touch?: Touch): void {
    super.press(x, y, touch);
    this.wantsMoreGames = this.offersMoreGames(x, y) && this.presses('more games');
  }

  /** Links and MORE GAMES can open a page. Browsers allow this only during the event in which a finger is lifted. */
  override release(x: number, y: number, cancelled = false): void {
    const leadsOn = !cancelled && this.wantsMoreGames && this.offersMoreGames(x, y);
    this.wantsMoreGames = false;
    super.release(x, y, cancelled);
    if (!cancelled) this.desk.finish?.openLinks(x, y);
    if (leadsOn) this.sdk.moreGames();
  }

  private offersMoreGames(x: number, y: number): boolean {
    return !this.menuAt(x, y) && this.desk.buttons?.offersMoreGames(x, y) === true;
  }

  override update(seconds: number): void {
    super.update(seconds);
    this.desk.scene?.drawFrame?.(seconds * 1000);
  }

  protected override onResize(): void {
    this.desk.onResize();
    super.onResize();
  }

  protected override updateGame(milliseconds: number): void {
    this.desk.update(milliseconds);
  }
}
