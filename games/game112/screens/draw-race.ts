import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import type { PictureName } from '../assets.ts';
import type { Car } from '../rules/car.ts';
import { aCarYOffset } from '../rules/cars.ts';
import type { TrackSideObject } from '../rules/roadside.ts';
import type { UserCar } from '../rules/user-car.ts';
import type { DriftRacing } from '../world.ts';
import { CAR, frameSeen } from './turning.ts';

/** Width and height of a track's picture, in units. */
const SIZE = 800;
/** Height of the tallest object beside the road, in pixels. */
const TALL = 240;

/**
 * The ground consists of squares of the same size. Returns those that can be seen. The track itself is column 0, row 0.
 */
function seenSquares({ studio, track }: DriftRacing): [column: number, row: number][] {
  const { width, height } = studio.canvas;
  const corners = [0, width].flatMap((x) => [0, height].map((y) => track!.spotAt(x, y)));
  const range = (places: number[]) => {
    const first = Math.floor(Math.min(...places) / SIZE);
    const last = Math.floor(Math.max(...places) / SIZE);
    return Array.from({ length: last - first + 1 }, (_, i) => first + i);
  };
  const rows = range(corners.map(({ y }) => y));
  return range(corners.map(({ x }) => x)).flatMap((column) => rows.map((row): [number, number] => [column, row]));
}

/** Draws the track and the open country around it. */
function drawGround(game: DriftRacing): void {
  const { studio, race, track, marks } = game;
  const { ctx, canvas, assetLib } = studio;
  const { x, y } = track!.centre;
  track!.oTrackImgData ??= assetLib.getData(`track${race!.trackNum}`);
  ctx.fillStyle = track!.colour;
  ctx.fillRect(0, 0, canvas.width, canvas.height);
  ctx.save();
  // A better quality takes several times as long, and nobody sees the difference on moving ground.
  ctx.imageSmoothingQuality = 'low';
  ctx.translate(x, y);
  ctx.scale(track!.trackScaleX, track!.trackScaleY);
  ctx.rotate(-track!.turn);
  ctx.translate(-track!.offsetX, -track!.offsetY);
  for (const [column, row] of seenSquares(game)) {
    const { img: picture } = column || row ? assetLib.getData(`land${race!.trackNum}`) : track!.oTrackImgData;
    ctx.drawImage(picture, column * SIZE, row * SIZE, SIZE, SIZE);
  }
  marks.render(ctx);
  ctx.restore();
}

export const sheetOfCar = ({ carTypeId, carVariation }: Car): string => `car${carTypeId}${carVariation}`;

/** Draws a car's shadow around a spot, and the car `lift` pixels higher. */
export function drawCar(
  { pictures }: DriftRacing,
  sheet: string,
  frame: number,
  x: number,
  y: number,
  lift: number,
): void {
  const left = x - CAR.width / 2;
  const top = y - CAR.height / 2;
  pictures.glyph('shadow', frame, left, top);
  pictures.glyph(sheet, frame, left, top - lift);
}

/** Draws the mark that shows players which car is theirs. */
function drawMarker({ race, studio, pictures }: DriftRacing, car: UserCar): void {
  if (race!.raceStartState > 1) return;
  car.startInc += 6 * studio.delta;
  pictures.centred(Math.round(car.startInc) % 2 ? 'userMarker1' : 'userMarker0', car.x, car.y + 5);
}

function drawRacer(game: DriftRacing, car: Car): void {
  const { race, track } = game;
  Object.assign(car, car === race!.userCar ? track!.centre : track!.project(car.trackX, car.trackY));
  if (car === race!.userCar) drawMarker(game, race!.userCar);
  else Object.assign(car, { angleToUserCar: track!.angleTo(car.trackX, car.trackY) });
  const frame = frameSeen(car.rotation, track!.rotation);
  drawCar(game, sheetOfCar(car), frame, car.x, car.y, car.bounceY - aCarYOffset[car.carTypeId]!);
}

function drawThing({ track, pictures }: DriftRacing, thing: TrackSideObject): void {
  Object.assign(thing, track!.project(thing.trackX, thing.trackY));
  if (!track!.isSeen(thing.trackX, thing.trackY, TALL)) return;
  const name = `trackSideObject${thing.id}` as PictureName;
  const { width, height } = pictures.frame(name);
  pictures.at(name, thing.x - width / 2, thing.y - height + thing.offsetY);
}

/**
 * Draws everything of a race except the displays. Nearer cars and objects are drawn later, so that they cover others.
 */
export function drawRace(game: DriftRacing): void {
  const { race, studio, aEffects } = game;
  const byDepth = (a: { y: number }, b: { y: number }) => a.y - b.y;
  drawGround(game);
  playEffects(aEffects, studio.ctx, studio.delta);
  if (game.sortFlipFlop) {
    race!.aCars.sort(byDepth);
    race!.aTrackSideObjects.sort(byDepth);
  }
  game.sortFlipFlop = !game.sortFlipFlop;
  for (const car of race!.aCars) drawRacer(game, car);
  for (const thing of race!.aTrackSideObjects) drawThing(game, thing);
}
