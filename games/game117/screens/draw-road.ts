import { gridFrame, type Picture } from '../../../kits/canvas-studio/frames.ts';
import { Repeating } from '../../../kits/canvas-studio/repeating.ts';
import type { PictureName } from '../assets.ts';
import { depth, layRow, PERIOD, ROAD_WIDTH, ROWS, type Row } from '../rules/perspective.ts';
import type { Race } from '../rules/race.ts';
import { SKY_PERIOD } from '../rules/road.ts';
import type { Scenery } from '../rules/scenery.ts';
import { areaOf, tables } from '../rules/tables.ts';
import type { Coin, Traffic, Vehicle } from '../rules/traffic.ts';
import type { Motorbike } from '../world.ts';
import { type End, fillBar } from './slanted.ts';

/** Width of the road's picture together with the land on both sides, in widths of the road. */
const LAND = 3;
/** Pixels over which the tarmac fades into the land. */
const SOFT_EDGE = 9;
/** Near rows are so tall that slanting lines would show steps. So they are drawn in slices of this many pixels. */
const SLICE = 2.5;
/** The painted lines, as columns of the road's picture: lines along both edges, and dashed lines between the lanes. */
const EDGE_LINES = [
  [20.6, 28.9],
  [467.4, 475.7],
] as const;
const LANE_LINES = [
  [128.4, 134.6],
  [245, 251.2],
  [361.7, 367.9],
] as const;
/** Rows from one dash to the next, length of a dash in rows, and first row in which dashes are visible. */
const DASHES = 30;
const PAINTED = 13;
const FIRST_DASH = 430;
const PAINT = '#fcf7eb';
/** Height of the part of the sky's picture that is below the horizon, in pixels of the game. */
const SKY_BELOW = 131.25;
const COIN_FRAMES = 9;

type Bollard = Pick<Scenery, 'bollardX' | 'y' | 'scale'>;

/** Draws the road in the middle of the land. The outer sides of the land fade out. */
function joinLand(road: Picture, ground: Picture): HTMLCanvasElement {
  const sheet = () => Object.assign(document.createElement('canvas'), { width: LAND * ROAD_WIDTH, height: PERIOD });
  const whole = sheet();
  const middle = sheet();
  const [g, m] = [whole.getContext('2d')!, middle.getContext('2d')!];
  for (let i = 0; i < LAND; i++) g.drawImage(ground, i * ROAD_WIDTH, 0, ROAD_WIDTH, PERIOD);
  keepBetween(g, 0, LAND * ROAD_WIDTH, ROAD_WIDTH / 2);
  m.drawImage(road, ROAD_WIDTH, 0, ROAD_WIDTH, PERIOD);
  keepBetween(m, ROAD_WIDTH, 2 * ROAD_WIDTH, SOFT_EDGE);
  Object.assign(g, { globalCompositeOperation: 'source-over', globalAlpha: 1 });
  g.drawImage(middle, 0, 0);
  free(middle);
  return whole;
}

/** Frees the memory of a canvas at once, because phones have little of it. */
const free = (canvas: HTMLCanvasElement) => Object.assign(canvas, { width: 0, height: 0 });

/** Keeps only the part between two columns, and makes its edges soft. */
function keepBetween(g: CanvasRenderingContext2D, from: number, to: number, soft: number): void {
  g.globalCompositeOperation = 'destination-out';
  for (let i = 0; i < soft; i++) {
    g.globalAlpha = 1 - (i + 0.5) / soft;
    g.fillRect(from + i, 0, 1, PERIOD);
    g.fillRect(to - 1 - i, 0, 1, PERIOD);
  }
}

const skyOf = ({ look }: Race) => tables.aLevelData[look]!.sky;

/** The pictures of a race's road, land and sky. A picture that is loaded late replaces its placeholder. */
const picturesOf = ({ studio }: Motorbike, race: Race): readonly [road: Picture, ground: Picture, sky: Picture] => {
  const { assetLib } = studio;
  const { road } = race;
  const area = areaOf(race.look);
  road.oRoadImgData ??= assetLib.getData(`road${area}`);
  road.oSkyImgData ??= assetLib.getData(`sky${skyOf(race)}`);
  return [road.oRoadImgData.img, assetLib.getImg(`ground${area}`), road.oSkyImgData.img];
};

/** Draws the world of a race: the sky, the land, the road, and everything on it. */
export class RoadView {
  private readonly land: Repeating;
  private readonly sky: Repeating;
  private readonly pictures: ReturnType<typeof picturesOf>;
  private readonly place: Row = { x: 0, y: 0, scale: 0 };

  constructor(
    private readonly game: Motorbike,
    private race: Race,
  ) {
    this.pictures = picturesOf(game, race);
    const [road, ground, sky] = this.pictures;
    const land = joinLand(road, ground);
    this.land = new Repeating(land, 'down');
    free(land);
    this.sky = new Repeating(sky, 'across');
  }

  /** Uses this view for another race, if that race has the same pictures. Returns whether it does. */
  follow(race: Race): boolean {
    const isSame = picturesOf(this.game, race).every((img, i) => img === this.pictures[i]);
    if (isSame) this.race = race;
    return isSame;
  }

  private get area(): number {
    return areaOf(this.race.look);
  }

  private get ctx(): CanvasRenderingContext2D {
    return this.game.studio.ctx;
  }

  render(): void {
    const { ctx, race } = this;
    const { width, height } = race.view;
    const { horizon } = race.road;
    ctx.fillStyle = tables.aSkyColours[skyOf(race)]!;
    ctx.fillRect(0, 0, width, horizon);
    ctx.fillStyle = tables.aGroundColours[this.area]!;
    ctx.fillRect(0, horizon, width, height - horizon);
    // Low quality is enough for large, near pictures. Any better quality takes a web view twice as long.
    ctx.imageSmoothingQuality = 'low';
    this.drawLand();
    // The edge lines are straight between these rows. Near rows take more space on the screen, so more of them are
    // listed.
    for (const line of EDGE_LINES) this.drawLine(line, [400, 450, 490, 520, 540, 560, 580, ROWS]);
    this.drawDashes();
    this.drawSky();
    ctx.imageSmoothingQuality = 'medium';
    this.drawScenery();
    for (const one of race.aVehicles)
      if (one.scale > 0.03) {
        if (one.typeId === 'coin') this.drawCoin(one);
        else this.drawVehicle(one);
      }
  }

  /** Draws the land with the road. Rows that are thinner than a pixel are drawn together. */
  private drawLand(): void {
    const { eye, scrollY } = this.race.road;
    let first = 0;
    for (let row = 1; row <= ROWS; row++) {
      const high = (depth(row) - depth(first)) * eye.roadHeight;
      if (high <= 1) continue;
      const slices = Math.ceil(high / SLICE);
      const span = (row - first) / slices;
      for (let i = 0; i < slices; i++) {
        const at = first + i * span;
        const { x, y, scale } = layRow(at, eye, this.place);
        const end = eye.horizon + depth(at + span) * eye.roadHeight;
        this.drawStrip((at * PERIOD) / ROWS + scrollY, x, y, scale, end - y + 1);
      }
      first = row;
    }
  }

  /** Draws the dashed lines, which move together with the road's picture. */
  private drawDashes(): void {
    const run = (this.race.road.scrollY * ROWS) / PERIOD;
    for (let row = ROWS - (run % DASHES); row > FIRST_DASH; row -= DASHES)
      for (const line of LANE_LINES) this.drawLine(line, [row, Math.min(ROWS, row + PAINTED)]);
  }

  /** Draws a line between two columns of the road's picture. It is straight from each of the rows to the next. */
  private drawLine([left, right]: readonly [number, number], rows: readonly number[]): void {
    const { ctx, place } = this;
    const { eye } = this.race.road;
    const end = (row: number): End => {
      const { x, y, scale } = layRow(row, eye, place);
      const pixel = scale / ROAD_WIDTH;
      return { x: x + left * pixel, y, size: (right - left) * pixel };
    };
    ctx.fillStyle = PAINT;
    let far = end(rows[0]!);
    for (const row of rows.slice(1)) {
      const near = end(row);
      fillBar(ctx, far, near, 'down');
      far = near;
    }
  }

  /** Draws one line of the land, cut to the part that is visible on the canvas. */
  private drawStrip(line: number, x: number, y: number, scale: number, high: number): void {
    const { width } = this.race.view;
    const pixel = scale / ROAD_WIDTH;
    const left = x - scale;
    const from = Math.max(0, -left / pixel);
    const to = Math.min(LAND * ROAD_WIDTH, (width - left) / pixel);
    if (to <= from) return;
    this.land.draw(
      this.ctx,
      [from, line, to - from, PERIOD / ROWS],
      [left + from * pixel, y, (to - from) * pixel, high],
    );
  }

  private drawSky(): void {
    const { horizon, scrollX, skyScale } = this.race.road;
    const { width, height } = this.pictures[2];
    const fine = width / SKY_PERIOD;
    const tall = (height / fine) * skyScale;
    const top = horizon - tall + SKY_BELOW * skyScale;
    const wide = this.race.view.width;
    this.sky.draw(this.ctx, [scrollX * fine, 0, width, height], [0, top, wide, tall]);
    // On upright phones, the sky is taller than its picture. The rest gets the colours of the picture's first line.
    if (top > 0) this.sky.draw(this.ctx, [0, 0, width, 1], [0, 0, wide, Math.ceil(top) + 1]);
  }

  /** Draws the objects, the farthest first. Rails connect the bollards on each edge of the road. */
  private drawScenery(): void {
    const before: (Scenery | undefined)[] = [];
    const { aScenery } = this.race.road;
    for (let i = aScenery.length - 1; i >= 0; i--) {
      const item = aScenery[i]!;
      const edge = item.bollardSideMultiplier;
      if (item.scale > 0.04) {
        this.drawItem(item);
        const last = before[edge];
        if (last) this.drawRail(last, item);
        this.drawBollard(item);
      }
      before[edge] = item;
    }
    // The rail continues past the player, where the next bollard is no longer visible.
    for (const nearest of before) if (nearest) this.drawRail(nearest, this.bollardBehind(nearest));
  }

  /** A point on the same edge of the road, so near that it is outside every canvas. */
  private bollardBehind({ bollardSideMultiplier }: Scenery): Bollard {
    const { x, y, scale } = layRow(ROWS + 30, this.race.road.eye, this.place);
    return { bollardX: x + scale * bollardSideMultiplier, y, scale: (scale - 40) / 275 };
  }

  private drawItem({ id, x, y, scale, offsetScale, offsetX }: Scenery): void {
    const { pictures } = this.game;
    const size = scale * offsetScale;
    const { width, height } = pictures.frame(id as PictureName);
    const left = x - size * offsetX * width;
    if (left > this.race.view.width || left + width * size < 0) return;
    pictures.at(id as PictureName, left, y - height * size, width * size, height * size);
  }

  private drawRail(far: Bollard, near: Bollard): void {
    const { ctx } = this;
    ctx.fillStyle = tables.aFenceColours[this.area]!;
    const end = ({ bollardX: x, y, scale }: Bollard): End => ({ x, y: y - 15 * scale, size: 5 * scale });
    fillBar(ctx, end(far), end(near), 'across');
  }

  private drawBollard({ bollardId, bollardX, y, scale }: Scenery): void {
    const { pictures } = this.game;
    const size = 0.75 * scale;
    const { width, height } = pictures.frame(bollardId as PictureName);
    pictures.at(
      bollardId as PictureName,
      bollardX - (width * size) / 2,
      y - size * (height - 2),
      width * size,
      height * size,
    );
  }

  /** Draws a vehicle from the right angle. Its sheet has views from one side to the other. */
  private drawVehicle(vehicle: Vehicle): void {
    const { road, view } = this.race;
    const { x, rowNum, sideMultiplier, id } = vehicle;
    const bike = (road.steerX - road.steerXcentre) / 135;
    const bend = (road.curve * (ROWS - Math.min(rowNum, ROWS))) / 25;
    const angle = 30 * (1 - sideMultiplier) - bike - (x - view.width / 2) / 400 + bend;
    this.drawGrid(`vehicle${id}`, Math.min(30, Math.max(0, Math.round(angle))), vehicle, 0.75, -vehicle.offsetY);
  }

  private drawCoin(coin: Coin): void {
    if (coin.coinHit) return;
    const { spriteHeight } = this.game.studio.assetLib.getData(coin.coinId).oData;
    this.drawGrid(coin.coinId, Math.floor(coin.age * 20) % COIN_FRAMES, coin, 1, spriteHeight / 2 + coin.offsetY);
  }

  /** Draws a frame around a point of the road. Its lower edge is `below` pixels of the picture under the point. */
  private drawGrid(asset: string, n: number, { x, y, scale }: Traffic, size: number, below: number): void {
    const data = this.game.studio.assetLib.getData(asset);
    const frame = gridFrame(data, n);
    const k = scale * size;
    const [w, h] = [frame.width * k, frame.height * k];
    if (x - w / 2 > this.race.view.width || x + w / 2 < 0) return;
    this.ctx.drawImage(data.img, frame.x, frame.y, frame.width, frame.height, x - w / 2, y - h + below * k, w, h);
  }
}
