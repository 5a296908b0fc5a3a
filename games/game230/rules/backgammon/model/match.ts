import { Color } from './enum1/color.ts';
import { Difficulty } from './enum1/difficulty.ts';
import { Game } from './game.ts';
import { Player } from './player.ts';

/** Two players and the game between them. */
export class Match {
  readonly player1: Player;
  readonly player2: Player;
  game: Game;

  constructor(
    public active: boolean,
    readonly isSinglePlayer: boolean,
    name1: string,
    color1: Color,
    name2: string,
    color2: Color,
    readonly requiredPoints: number,
    readonly difficulty: Difficulty,
    readonly allowDoublingCube: boolean,
    readonly allowHighlights: boolean,
  ) {
    this.player1 = new Player(name1, color1, 1);
    this.player2 = new Player(name2, color2, 2);
    this.game = new Game(this.player1, this.player2);
  }

  static createDefaultSinglePlayer(): Match {
    return new Match(false, true, 'Player', Color.Red, 'Computer', Color.White, 5, Difficulty.Expert, true, true);
  }

  static createDefaultPassAndPlay(): Match {
    return new Match(false, false, 'Player 1', Color.Red, 'Player 2', Color.White, 5, Difficulty.NA, true, true);
  }

  resetGame(): void {
    this.game = new Game(this.player1, this.player2);
  }
}
