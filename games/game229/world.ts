import { addEffect, type Effect } from '../../kits/canvas-studio/effects.ts';
import { MapView } from '../../kits/canvas-studio/map-view.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { pick } from '../../platform/random.ts';
import { type Tween, Tweens } from '../../platform/tweens.ts';
import { type PictureName, sheets } from './assets.ts';
import type { ArcheryView } from './play/archery-view.ts';
import type { Bird } from './play/birds.ts';
import type { Bow } from './play/bow.ts';
import type { Drifter } from './play/drifters.ts';
import { Firework } from './play/firework.ts';
import type { Hud } from './play/hud.ts';
import type { ScrollGround } from './play/scroll-ground.ts';
import { BALLOON_COLOURS, type Balloon, type BalloonPlace } from './rules/balloons.ts';
import { aLevelData, LEVELS, type LevelRow } from './rules/levels.ts';
import type { TargetPlace, TargetType } from './rules/range.ts';
import { ArcheryRecord } from './rules/record.ts';
import type { ShotRecord } from './rules/shot.ts';
import type { ScreenPanel } from './screens/panel.ts';

export type GameMode = 'levels' | 'challenge';

const MAP_SIZE = { width: 1446, height: 1111 };
/** The most fireworks and bursting balloons at a time. */
const MOST_EFFECTS = 16;

/** State that all screens share: the current level or run, and the objects on the range. */
export class Archery implements TargetPlace {
  gameMode: GameMode = 'levels';
  /** Index of the current row in `aLevelData`. On the start screen and in the challenge it is `OPEN_RANGE`. */
  levelNum = 0;
  levelScore = 0;
  /** Arrows that are left, including the one on the string. */
  quiver = 0;
  /** Number of finished shots. */
  challengeLevelNum = 0;
  /** Whether the game still has to show the tutorial. */
  firstRun = true;
  /** Where the last arrow hit, relative to the middle of the face and in radii of it. */
  hitPosX = 0;
  hitPosY = 0;
  aArrowsFired: ShotRecord[] = [];
  aLevelBalloonData: Balloon[] = [];
  oChallengeBalloon: BalloonPlace = { rot: 0, hyp: 0, scale: 1 };
  oTargetType: TargetType = { id: 'static', moveDist: 0, windMin: 0, windMax: 0 };
  targRot = 0;
  moveIncX = 0;
  moveIncY = 0;
  moveState = 0;
  circleAngle = 0;
  archeryView: ArcheryView | null = null;
  bow: Bow | null = null;
  hud: Hud | null = null;
  scrollGround: ScrollGround | null = null;
  /** The last tap that came while the range wasn't open. It is forgotten after a moment. */
  lastTap: { x: number; y: number; ends: Tween } | null = null;
  /** The background of the pause. */
  background: { render(): void } | null = null;
  aFireworks: Effect[] = [];
  aDrifters: Drifter[] = [];
  aBirds: Bird[] = [];
  readonly saveDataHandler: ArcheryRecord;
  readonly map: MapView;
  readonly pictures: Pictures<PictureName>;
  /** The tweens of the level or run, which pause with it. */
  tweens = new Tweens();

  constructor(readonly studio: Studio) {
    this.saveDataHandler = new ArcheryRecord('fnkqorvelav1', studio.store, studio.world.page);
    this.map = new MapView(studio.canvas, MAP_SIZE);
    this.pictures = new Pictures(studio, sheets);
  }

  get row(): LevelRow {
    return aLevelData[this.levelNum]!;
  }

  /** The panel of the current screen. */
  get panel(): ScreenPanel {
    return this.studio.panel as ScreenPanel;
  }

  get isBalloonLevel(): boolean {
    return this.row.misc.id === 'balloons';
  }

  /** The balloons on the board that haven't burst. */
  get balloons(): readonly Balloon[] {
    if (this.gameMode === 'challenge') {
      const colour = this.challengeLevelNum % BALLOON_COLOURS;
      return this.scrollGround?.hitBalloon ? [] : [{ ...this.oChallengeBalloon, colour }];
    }
    return this.isBalloonLevel ? this.aLevelBalloonData : [];
  }

  /** The name of the level or run in reports to the host. */
  get levelName(): string {
    return this.gameMode === 'challenge' ? 'challenge' : String(this.levelNum + 1);
  }

  /** Plays one of several sounds at random. Their names end in a number from 0. */
  playOne(name: string, count: number): void {
    const { audio, world } = this.studio;
    audio.playSound(name + Math.floor(world.random() * count));
  }

  readonly addFirework = (type: number, x: number, y: number, scale = 1, shouldFall = true): void =>
    this.addBurst(`firework${type}`, 'explode', x, y, scale, shouldFall);

  readonly addPop = (colour: number, x: number, y: number, scale = 1, shouldFall = false): void =>
    this.addBurst('balloonPop', `explode${colour}`, x, y, scale, shouldFall);

  private addBurst(sheet: string, animId: string, x: number, y: number, scale: number, shouldFall: boolean): void {
    const make = () => new Firework(this.studio.assetLib.getData(sheet), animId, x, y, scale, shouldFall);
    addEffect(this.aFireworks, make, MOST_EFFECTS);
  }

  /** Starts fireworks at random places, about six per second. */
  celebrate(): void {
    const { canvas, delta, world } = this.studio;
    const { random } = world;
    if (random() >= 6 * delta) return;
    this.addFirework(pick(random, [0, 1]), random() * canvas.width, random() * canvas.height, 2 + random());
  }

  /** Moves the map to the player's next level. */
  readonly setMapData = (): void => {
    const open = this.saveDataHandler.getLastUnlockedLevel();
    const { mapX: x, mapY: y } = aLevelData[open < 0 ? LEVELS - 1 : open]!;
    this.map.centreOn({ x, y });
  };
}
