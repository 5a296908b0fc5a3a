import type { Container } from 'pixi.js';
import { getSprite } from '../globals.ts';
import { createCentred } from '../motion/sprites.ts';
import { GameText, type TextOptions } from '../texts/GameText.ts';

interface Place {
  x: number;
  y: number;
}

/** The heading of all pauses: the game's picture `paused`, or a text if the game has no such picture. */
export function createPauseHeading({ x, y }: Place, text: string, style: TextOptions): Container {
  const plate = createCentred(getSprite('paused'), x, y);
  return plate.width > 1 ? plate : new GameText(text, x, y, style);
}
