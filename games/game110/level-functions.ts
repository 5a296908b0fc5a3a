import { Desk } from '../../kits/first-studio/levels/desk.ts';
import type { LevelFunction } from './levels/functions.ts';
import { choice, type Difficulty } from './match/choice.ts';
import { MenuShow } from './menu-show.ts';
import { Game3D } from './scene/game-3d.ts';

const LEVELS = { strength: 1, length: 2, match: 3 };

/** Highlights the buttons of the chosen options. */
function updateBtns(): void {
  const named = (name: string) => Desk.current.getElementByName(name);
  for (const number of [1, 2, 3]) {
    const button = named(`difficultyBtn${number}`);
    if (!button) break;
    button.gotoAndStop(choice.selectedDifficulty === number - 1 ? 1 : 0);
    button.visible = !choice.isTwoPlayersMode;
  }
  for (const number of [1, 2]) named(`scoreBtn${number}`)?.gotoAndStop(choice.scoreMode === number - 1 ? 1 : 0);
}

const choosesDifficulty = (difficulty: Difficulty) => () => {
  choice.selectedDifficulty = difficulty;
  updateBtns();
};
const choosesLength = (mode: number) => () => {
  choice.scoreMode = mode;
  updateBtns();
};
const leadsTo = (level: number, players: 'two' | 'one' | 'computer') => () => {
  choice.isTwoPlayersMode = players === 'two';
  choice.isSinglePlayerMode = players === 'one';
  Desk.current.startNewGame(level);
};

/** The functions that the buttons and scripts of the levels call. */
export const FunctionsForLevels: Record<LevelFunction, () => void> = {
  initMainMenu: () => Game3D.current && new MenuShow(Desk.current, Game3D.current).begin(),
  initConfigMenu: updateBtns,
  updateBtns,
  difficulty1Click: choosesDifficulty(0),
  difficulty2Click: choosesDifficulty(1),
  difficulty3Click: choosesDifficulty(2),
  scoreBtn1Click: choosesLength(0),
  scoreBtn2Click: choosesLength(1),
  scoreBtn3Click: updateBtns,
  onePlayerClick: leadsTo(LEVELS.strength, 'computer'),
  singlePlayerClick: leadsTo(LEVELS.length, 'one'),
  twoPlayerClick: leadsTo(LEVELS.length, 'two'),
  tournamentClick: leadsTo(LEVELS.match, 'computer'),
  startGame: () => Desk.current.startNewGame(LEVELS.match),
};
