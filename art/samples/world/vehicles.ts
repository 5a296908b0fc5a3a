import { type Canvas, type Context, newCanvas } from '../../base/canvas.ts';
import { buildModel, DAY, motorbikeParts, shadowGround, standing } from '../../world/index.ts';
import { RACERS } from '../../world/vehicles/racers/kinds/index.ts';
import { racerModel } from '../../world/vehicles/racers/racer.ts';
import { FRAME, racerFrame, shadowModel } from '../../world/vehicles/racers/turning.ts';
import { carPictures, drawCar } from '../../world/vehicles/side/car.ts';
import { CARS } from '../../world/vehicles/side/cars/index.ts';
import { RIMS, TRUCK_RIMS } from '../../world/vehicles/side/rims.ts';
import { drawTruck, truckPictures } from '../../world/vehicles/side/truck.ts';
import { TRUCK_FLAGS, truckFlag } from '../../world/vehicles/side/truck-flags.ts';
import { TRUCKS } from '../../world/vehicles/side/trucks/index.ts';
import { bus } from '../../world/vehicles/traffic/kinds/bus.ts';
import { car } from '../../world/vehicles/traffic/kinds/car.ts';
import { lorry } from '../../world/vehicles/traffic/kinds/lorry.ts';
import { pickUp } from '../../world/vehicles/traffic/kinds/pick-up.ts';
import { sportsCar } from '../../world/vehicles/traffic/kinds/sports-car.ts';
import { van } from '../../world/vehicles/traffic/kinds/van.ts';
import { trafficFrame } from '../../world/vehicles/traffic/traffic.ts';

// Three families of vehicles: some seen from behind, some from the side, and turning ones seen from above at an angle.

function asphalt(w: number, h: number, draw: (g: Context) => void): Canvas {
  const [canvas, g] = newCanvas(w, h);
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, '#8c93a8');
  ground.addColorStop(1, '#6a7088');
  g.fillStyle = ground;
  g.fillRect(0, 0, w, h);
  draw(g);
  return canvas;
}

/**
 * Vehicles in the right lane, straight ahead and in the left lane. Below them are the motorbikes that overtake them.
 */
export const traffic = (): Canvas =>
  asphalt(1500, 660, (g) => {
    for (const [row, frame] of [3, 15, 27].entries())
      for (const [i, kind] of [car, sportsCar, van, pickUp, lorry, bus].entries()) {
        const [w, h] = row === 1 ? [250, 190] : [250, 150];
        g.drawImage(trafficFrame(kind, frame, { w, h, widest: 150 }), i * 250, [0, 155, 360][row]!);
      }
    const looks = [
      { colour: '#f4303a', trim: '#1b2350', suit: '#f6f7fb', accent: '#f4303a', helmet: '#ffc21f', number: 27 },
      { colour: '#1f7bff', suit: '#f6f7fb', accent: '#1f7bff', number: 4, lamps: 'round', cases: '#1f7bff' },
      { colour: '#ffc21f', suit: '#2a2d3c', accent: '#ffc21f', number: 11, exhaust: 'high', lamps: 'round' },
    ] as const;
    for (const [i, look] of looks.entries())
      for (const [j, turn] of [-Math.PI / 2, -0.9].entries()) {
        const model = buildModel([...motorbikeParts(look), shadowGround(2.2, 0.7)]);
        const options = { unit: 60, foot: 6, turn, above: 0.2, distance: 6.5, light: DAY };
        g.drawImage(standing(model, 250, 130, options), (i * 2 + j) * 250, 520);
      }
  });

export const sideCars = (): Canvas =>
  asphalt(1680, 480, (g) => {
    for (const [i, design] of CARS.entries()) {
      const pictures = carPictures(design, { paint: design.paints[i % 4]!, rims: RIMS[i]! }, 1);
      drawCar(g, design, pictures, { x: 210 + (i % 4) * 420, y: 140 + Math.floor(i / 4) * 156, scale: 0.93, k: 1 });
    }
  });

export const trucks = (): Canvas =>
  asphalt(1680, 910, (g) => {
    for (const [i, design] of TRUCKS.entries()) {
      const [x, y, scale] = [210 + (i % 4) * 420, 285 + Math.floor(i / 4) * 268, 0.93];
      const flag = truckFlag(TRUCK_FLAGS[i + 1]!, 50, 58);
      g.drawImage(flag, x + (design.flag[0] - 50) * scale, y + (design.flag[1] - 58) * scale, 50 * scale, 58 * scale);
      const pictures = truckPictures(design, { paint: design.paints[i % 4]!, rims: TRUCK_RIMS[i]! }, 1);
      drawTruck(g, pictures, { x, y, scale, k: 1 });
    }
  });

/** Every fifth of the 64 frames, in both colours of each car. */
export const racers = (): Canvas =>
  asphalt(13 * FRAME.w, RACERS.length * FRAME.h, (g) => {
    const shadow = shadowModel();
    for (const [row, racer] of RACERS.entries()) {
      const models = racer.paints.map((paint) => racerModel(racer, paint));
      for (let i = 0; i < 13; i++) {
        const place = [i * FRAME.w, row * FRAME.h] as const;
        g.drawImage(racerFrame(shadow, i * 5, { ground: true }), ...place);
        g.drawImage(racerFrame(models[i % 2]!, i * 5), ...place);
      }
    }
  });
