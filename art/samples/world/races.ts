import { type Canvas, type Context, newCanvas, shrinkTo } from '../../base/canvas.ts';
import { nitroJet } from '../../world/effects/nitro-jet.ts';
import { dust, fire, type PuffLook, puff, tyreSmoke } from '../../world/effects/puff.ts';
import { garage } from '../../world/places/garage.ts';
import { city, coast, type RoadsideLook, roadside } from '../../world/places/roadside.ts';
import { ASPHALT, DIRT, drawBands, type RoadLook, roadBands } from '../../world/places/side-road.ts';
import { ramp } from '../../world/props/ramp.ts';
import { beside, centreLine } from '../../world/track/centre-line.ts';
import { viewTurn } from '../../world/track/relief.ts';
import { paintTrack } from '../../world/track/track-picture.ts';
import { TRACKS } from '../../world/track/tracks.ts';
import { RACERS } from '../../world/vehicles/racers/kinds/index.ts';
import { racerModel } from '../../world/vehicles/racers/racer.ts';
import { FRAME, frameOf, racerFrame, shadowModel } from '../../world/vehicles/racers/turning.ts';
import { type CarPose, carPictures, drawCar } from '../../world/vehicles/side/car.ts';
import { CARS } from '../../world/vehicles/side/cars/index.ts';
import { RIMS, TRUCK_RIMS } from '../../world/vehicles/side/rims.ts';
import { drawTruck, truckPictures } from '../../world/vehicles/side/truck.ts';
import { TRUCKS } from '../../world/vehicles/side/trucks/index.ts';

// Races and a garage as their games show them, on canvases of 700 × 450 and 1082 × 500 units.

/** Scales a canvas of 700 units to the width of a phone held sideways. */
const K = 780 / 700;

function besideTheRoad(look: RoadsideLook, road: RoadLook, draw: (g: Context) => void): Canvas {
  const [canvas, g] = newCanvas(780, 501);
  g.scale(K, K);
  g.drawImage(roadside(look, K), 90 * K, 0, 800 * K, 203 * K, 0, -23, 800, 203);
  drawBands(g, roadBands(road, K), 90, K);
  draw(g);
  return canvas;
}

const put = (g: Context, picture: Canvas, x: number, y: number) =>
  g.drawImage(picture, x, y, picture.width / K, picture.height / K);

export const dragRace = (): Canvas =>
  besideTheRoad(city, ASPHALT, (g) => {
    const car = (i: number, rims: number, pose: Omit<CarPose, 'k'>) =>
      drawCar(g, CARS[i]!, carPictures(CARS[i]!, { paint: CARS[i]!.paints[0]!, rims: RIMS[rims]! }, K), {
        ...pose,
        k: K,
      });
    for (const [x, age] of [
      [44, 0.5],
      [84, 0.34],
      [122, 0.2],
    ] as const)
      put(g, puff(tyreSmoke, 81 * K, 83 * K, age), x, 218);
    car(7, 5, { x: 420, y: 230, scale: 0.63 });
    put(g, nitroJet(150, 23, K), 32, 252);
    car(11, 14, { x: 340, y: 283, scale: 0.75, rock: -0.02 });
  });

export const truckRace = (): Canvas =>
  besideTheRoad(coast, DIRT, (g) => {
    put(g, ramp(366, 112, K), 250, 180);
    for (const [x, age] of [
      [30, 0.55],
      [70, 0.3],
    ] as const)
      put(g, puff(dust, 81 * K, 83 * K, age), x, 240);
    const pictures = truckPictures(TRUCKS[0], { paint: TRUCKS[0].paints[0]!, rims: TRUCK_RIMS[1]! }, K);
    drawTruck(g, pictures, { x: 230, y: 300, scale: 0.78, k: K, jump: -26, pitch: -0.16, frontWheel: -22 });
  });

export function garageScreen(): Canvas {
  const [canvas, g] = newCanvas(780, 501);
  g.drawImage(garage(K), 0, 0);
  g.scale(K, K);
  const car = CARS[10];
  const pictures = carPictures(car, { paint: car.paints[0]!, rims: RIMS[13]!, glow: '#28c8ff' }, K);
  drawCar(g, car, pictures, { x: 320, y: 375, scale: 1, k: K });
  return canvas;
}

/** A moment of a drift race. The ground is turned and flattened as in the game. */
function drift(track: number, from: number): Canvas {
  const [w, h] = [1082, 500];
  const plan = TRACKS[track]!;
  const line = centreLine(plan.points);
  const at = (along: number, across: number) => beside(line, from + along, across);
  const player = at(0, 0);
  const turn = viewTurn(...player);
  const onScreen = ([x, y]: readonly [number, number]) => {
    const [dx, dy] = [x - player[0], y - player[1]];
    return [
      w / 2 + 3 * (dx * Math.cos(turn) + dy * Math.sin(turn)),
      h / 2 + 1.5 * (dy * Math.cos(turn) - dx * Math.sin(turn)),
    ] as const;
  };
  const [canvas, g] = newCanvas(w, h);
  g.fillStyle = plan.scenery.beyond;
  g.fillRect(0, 0, w, h);
  g.save();
  g.translate(w / 2, h / 2);
  g.scale(3, 1.5);
  g.rotate(-turn);
  const reach = 220;
  const region = { x: player[0] - reach, y: player[1] - reach, w: 2 * reach, h: 2 * reach, k: 4 };
  g.drawImage(shrinkTo(paintTrack(plan, region), reach * 4, reach * 4), -reach, -reach, 2 * reach, 2 * reach);
  g.restore();
  const trail = (look: PuffLook, along: number, across: number, count: number) => {
    for (let k = count; k >= 0; k--) {
      const [x, y] = onScreen(at(along - 5 - k * 7, across));
      g.drawImage(puff(look, 50, 51, (k + 0.6) / 13), x - 25, y - 25);
    }
  };
  trail(tyreSmoke, 0, 0, 11);
  trail(fire, 70, 14, 7);
  const shadow = shadowModel();
  const cars = [
    [0, 0, 0, 34],
    [5, 70, 14, 20],
    [3, -36, 17, 18],
    [2, -76, -12, 6],
    [1, 112, -14, 8],
    [4, 150, 6, 0],
  ] as const;
  const seen = cars.map(([car, along, across, slide]) => {
    const i = (Math.round((from + along) / line.step) + line.count) % line.count;
    return { car, slide, heading: Math.atan2(line.dy[i]!, line.dx[i]!) - turn, spot: onScreen(at(along, across)) };
  });
  for (const { car, heading, slide, spot } of seen.sort((a, b) => a.spot[1] - b.spot[1])) {
    const frame = frameOf(heading + (slide * Math.PI) / 180);
    const place = [spot[0] - FRAME.w / 2, spot[1] - FRAME.h / 2] as const;
    g.drawImage(racerFrame(shadow, frame, { ground: true }), ...place);
    g.drawImage(racerFrame(racerModel(RACERS[car]), frame), ...place);
  }
  return shrinkTo(canvas, 780, 360);
}

export const driftRace = (): Canvas => drift(3, 700);
export const driftAtNight = (): Canvas => drift(4, 560);
