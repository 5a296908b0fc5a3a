import { addEffect, Firework } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { wholeBetween } from '../../platform/random.ts';
import { type PictureName, sheets } from './assets.ts';
import { CountryFlags, SELECTABLE_COUNTRIES } from './rules/countries.ts';
import type { GameData, Match } from './rules/match.ts';
import { NO_COUNTRY, TourRecord } from './rules/record.ts';
import { levelNumber } from './rules/tour.ts';
import type { Background } from './screens/background.ts';
import { FlagPictures } from './screens/flag-pictures.ts';
import type { ScreenPanel } from './screens/panel.ts';

/** State that all screens share: the tour, the player's choices and the current match. */
export class TableTennis {
  readonly countryFlags = new CountryFlags(SELECTABLE_COUNTRIES);
  readonly saveDataHandler: TourRecord;
  readonly oGameData: GameData = {
    cupId: 0,
    gameId: 0,
    userId: undefined,
    enemyId: undefined,
    userScore: 0,
    enemyScore: 0,
  };
  /** Whether the player hasn't chosen a country yet. The first match then begins with the tutorial. */
  firstRun = true;
  /** Whether the last match completed a cup. */
  justWonCup = false;
  /**
   * How a finger steers the bat. 0: the bat lies under the finger. 1: it keeps the distance that it had at the first
   * touch.
   */
  controlState = 0;
  flagPage = 0;
  swipeState = 0;
  startTouchY = 0;
  match: Match | null = null;
  aEffects: Firework[] = [];
  background!: Background;
  readonly pictures: Pictures<PictureName>;
  private readonly flags = new FlagPictures(this.countryFlags, () => this.studio.assetLib.getImg('countryFlags'));

  constructor(readonly studio: Studio) {
    this.saveDataHandler = new TourRecord('pellinorv3', studio.store);
    this.pictures = new Pictures(studio, sheets);
  }

  /** Reads the tour position, country and control mode from the stored record. */
  readRecord(): void {
    const { saveDataHandler: record, oGameData } = this;
    this.readPosition();
    const country = record.getUserId();
    this.firstRun = country === NO_COUNTRY;
    if (!this.firstRun) oGameData.userId = country;
    this.controlState = record.getControlState();
  }

  readPosition(): void {
    this.oGameData.cupId = this.saveDataHandler.getCurCupId();
    this.oGameData.gameId = this.saveDataHandler.getCurGameId();
  }

  /** The panel of the current screen. */
  get panel(): ScreenPanel {
    return this.studio.panel as ScreenPanel;
  }

  get levelName(): string {
    return String(levelNumber(this.oGameData));
  }

  /** The click of a button, which sounds like a bat. */
  tap(): void {
    this.studio.audio.playSound(`hit${wholeBetween(this.studio.world.random, 0, 5)}`);
  }

  /** Starts a firework at a point, unless there are already too many. */
  addFirework(x: number, y: number, scale?: number): boolean {
    const { assetLib, tweens } = this.studio;
    return addEffect(this.aEffects, () => new Firework(assetLib.getData('firework'), tweens, x, y, scale));
  }

  /** Draws a country's flag with its middle at a point. */
  flag(id: number | undefined, x: number, y: number, scale = 1): void {
    if (id !== undefined) this.flags.draw(this.studio.ctx, id, x, y, scale);
  }
}
