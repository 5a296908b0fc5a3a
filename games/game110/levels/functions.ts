/** The functions that the levels' scripts can call. */
export const FUNCTIONS = [
  'initMainMenu',
  'initConfigMenu',
  'updateBtns',
  'difficulty1Click',
  'difficulty2Click',
  'difficulty3Click',
  'scoreBtn1Click',
  'scoreBtn2Click',
  'scoreBtn3Click',
  'onePlayerClick',
  'singlePlayerClick',
  'twoPlayerClick',
  'tournamentClick',
  'startGame',
] as const;

export type LevelFunction = (typeof FUNCTIONS)[number];
