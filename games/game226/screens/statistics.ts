import { Container } from 'pixi.js';
import { sheetButton } from '../engine/button.ts';
import { clockText, Digits } from '../engine/digits.ts';
import type { Game } from '../engine/game.ts';
import { sprite } from './sprite.ts';
import { Board } from './window.ts';

/** The window with the best score, the best time and the number of matches. */
export class StatisticsWindow extends Container {
  constructor({ pictures, projectInfo }: Game, close: () => void) {
    super();
    const { bestScore, bestTime, numGames } = projectInfo;
    const button = sheetButton(pictures, 'quitButton', close);
    button.position.set(0, 288);
    const back = new Board(pictures, 'panel3', 620, 550);
    back.y = 28;
    this.addChild(back);
    const rows = [
      ['highScore', String(bestScore)],
      ['clockIcon', bestTime ? clockText(bestTime) : '--:--'],
      ['gameController', String(numGames)],
    ] as const;
    rows.forEach(([icon, text], i) => {
      const y = (i - 1) * 120;
      const picture = sprite(pictures, icon, -100, y);
      picture.scale.set(1.25);
      const number = new Digits(pictures, 77);
      number.position.set(100, y);
      number.text = text;
      this.addChild(picture, number);
    });
    this.addChild(button);
  }
}
