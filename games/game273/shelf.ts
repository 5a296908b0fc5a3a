import type { Area } from './views.ts';

// Centres of the balls in the shop, and the shelf behind them. Its `x` and `y` are its centre.
export const COLUMNS = [956, 1067, 1175, 1285, 1394, 1504];
export const ROWS = [670, 810, 940, 1070];
export const SHELF: Area = { x: 1230, y: 872, w: 720, h: 576 };
