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

/** What all screens share: the tour, the player's choices and the match that is played. */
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
  /** No country is chosen yet: the first match shows how to play. */
  firstRun = true;
  /** The match just won completed a cup. */
  justWonCup = false;
  /** Touch steering; 0: the bat lies under the finger, 1: it keeps the distance that the touch began with. */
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

  /** Takes tour position, country and control mode from the saved record. */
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

  /** The current screen, as this game draws it. */
  get panel(): ScreenPanel {
    return this.studio.panel as ScreenPanel;
  }

  get levelName(): string {
    return String(levelNumber(this.oGameData));
  }

  /** The sound of a button is that of a bat. */
  tap(): void {
    this.studio.audio.playSound(`hit${wholeBetween(this.studio.world.random, 0, 5)}`);
  }

  /** Bursts at a point, unless the sky is full. */
  addFirework(x: number, y: number, scale?: number): boolean {
    const { assetLib, tweens } = this.studio;
    return addEffect(this.aEffects, () => new Firework(assetLib.getData('firework'), tweens, x, y, scale));
  }

  /** Draws a country's flag around a point. */
  flag(id: number | undefined, x: number, y: number, scale = 1): void {
    if (id !== undefined) this.flags.draw(this.studio.ctx, id, x, y, scale);
  }
}
