import { Spiel_Init } from './start.ts';

Object.assign(window, { Spiel_Init });
