import type { TruckPanel } from './panel.ts';

export function start(panel: TruckPanel): void {
  const { pictures } = panel.game;
  const { x0, x1, x2, x3, y3 } = panel.titlePos;
  panel.flare(429 + x3, 230 + y3, 2);
  pictures.centred('titleText0', 245 + x0, 31);
  pictures.centred('titleText1', 249 + x1, 90);
  pictures.centred('titleTruck', 467 + x3, 260 + y3);
  pictures.centred('titleText2', 207 + x2, 160);
  panel.mainButton('raceBut');
}

export function credits(panel: TruckPanel): void {
  panel.dim(0.35);
  panel.backdrop(5);
}
