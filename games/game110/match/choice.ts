import { Main } from '../../../kits/first-studio/app/main.ts';

type PlayerType = 'human' | 'computer';
export type Difficulty = 0 | 1 | 2;

const DIFFICULTY_KEY = 'bw_selectedDifficulty';

/**
 * The options that the player has chosen in the menus. They are kept between matches. Scripts of the page find them on
 * `BowlingMode`.
 */
class Choice {
  /** Index in `scoresModesValues`, the numbers of frames that a match can have. */
  scoreMode = 1;
  readonly scoresModesValues = [10, 5];
  isTwoPlayersMode = false;
  isSinglePlayerMode = false;
  playerTypes: PlayerType[] = ['human', 'human'];
  private difficulty: Difficulty | null = null;

  /** The strength of the computer, which is stored. */
  get selectedDifficulty(): Difficulty {
    if (this.difficulty === null) {
      const stored = Main.current.saves.getVar(DIFFICULTY_KEY);
      this.difficulty = stored === 0 || stored === 2 ? stored : 1;
    }
    return this.difficulty;
  }
  set selectedDifficulty(difficulty: Difficulty) {
    this.difficulty = difficulty;
    Main.current.saves.setVar(DIFFICULTY_KEY, difficulty);
  }

  /** The name that the host uses for matches with these options. */
  get levelName(): string {
    const { isTwoPlayersMode, scoreMode } = this;
    if (isTwoPlayersMode) return `Bowling_TwoPlayers_${scoreMode}`;
    return `Bowling_SinglePlayer_${scoreMode}_${this.selectedDifficulty + 1}`;
  }
}

export const choice = new Choice();
