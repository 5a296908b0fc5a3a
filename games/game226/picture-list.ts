// Every picture of the game: its frame's size, how many frames it has, and its file where that is named otherwise. What is
// drawn and what is shown go by the same list, so a picture that can't be had leaves the layout as it is.

type Listed = readonly [w: number, h: number, frames?: number, file?: string];

/** What the digits' sheet holds, in its order. */
export const SIGNS = '0123456789:-x';

/** For the loading screen; its background belongs to the page. */
export const FIRST = {
  title: [680, 346],
  rack: [1060, 480],
  loaderBase: [399, 54],
  loaderFill: [399, 54],
  loaderHighlight: [399, 54],
} satisfies Record<string, Listed>;

const SHEETS = {
  muteButton: [183, 183, 4],
  playButton: [232, 233, 2],
  playButtonSmall: [182, 183, 2],
  quitButton: [183, 183, 2],
  replayButton: [183, 183, 4],
  helpButton: [183, 183, 2],
  statsButton: [183, 183, 2],
  settingsButton: [183, 183, 2],
  menuButton: [131, 131, 2],
  solidsSpriteSheet: [48, 48, 9],
  ballSpriteSheet9: [50, 50, 41],
  ballSpriteSheet10: [50, 50, 41],
  ballSpriteSheet11: [50, 50, 41],
  ballSpriteSheet12: [50, 50, 41],
  ballSpriteSheet13: [50, 50, 41],
  ballSpriteSheet14: [50, 50, 41],
  ballSpriteSheet15: [50, 50, 41],
  spotSpriteSheet: [38, 38, 16],
  mouseSprite: [132, 116, 3],
  humanIcon: [119, 118, 3],
  aiIcon: [120, 120],
  guiSolids: [102, 102, 7],
  guiStripes: [101, 102, 7],
  turnArrow: [69, 76, 2],
  heroes: [256, 340, 6],
  pVpButton: [470, 211, 2],
  pVAIButton: [468, 210, 2],
  aiLevel: [98, 97, 5],
  illegalContacts: [345, 137, 4],
  illegalShots: [324, 324, 3],
  switch: [152, 55, 2],
  plusButton: [113, 112, 2],
  minusButton: [113, 112, 2],
  marker: [76, 76, 60],
  font6: [56, 77, 13, 'fonts/font6'],
} satisfies Record<string, Listed>;

const IMAGES = {
  pockets: [1600, 910],
  cloth: [1600, 910],
  tableTop: [1600, 910],
  shade: [72, 72],
  shadow: [92, 92],
  cue: [760, 20],
  cueShadow: [760, 53],
  powerBarBG: [108, 620],
  powerBarBase: [72, 560],
  powerBarTop: [108, 620],
  panel: [240, 240],
  panel3: [240, 240],
  panel4: [900, 440, 1, 'panel4b'],
  guiPanel1: [172, 86],
  guiPanel2: [366, 104],
  score: [80, 72],
  highScore: [72, 62, 1, 'highscore'],
  hand: [110, 160],
  dottedLine: [130, 40],
  rackBG: [400, 92],
  mover: [124, 124],
  '8ball': [72, 66],
  spinSetterSmall: [150, 150, 1, 'spinSetterLarge'],
  cueBallSpot: [24, 24],
  spinSetterZoom: [390, 390],
  cueBallSpotZoom: [60, 60],
  clockIcon: [80, 96],
  aiWin: [200, 160],
  playerWin: [260, 190],
  rosette: [64, 84],
  illegalBreak: [324, 324],
  foulDisplay: [840, 470],
  foulHighlight: [760, 380],
  cross: [80, 80],
  tick: [80, 80],
  gameController: [96, 80],
  qorvela: [230, 60],
  moreGames: [200, 200],
} satisfies Record<string, Listed>;

export const PICTURES = { ...SHEETS, ...IMAGES };
export type PictureName = keyof typeof PICTURES | keyof typeof FIRST;

const ALL: Record<PictureName, Listed> = { ...FIRST, ...PICTURES };

interface PictureInfo {
  w: number;
  h: number;
  frames: number;
  /** Frames lie in rows of so many. */
  columns: number;
  file: string;
}

/** Sheets of many frames would be wider than some graphics cards allow. */
const WIDEST = 2048;

export function pictureInfo(name: PictureName): PictureInfo {
  const [w, h, frames = 1, file = name] = ALL[name];

  return {
    w,
    h,
    frames,
    columns: Math.min(frames, Math.floor(WIDEST / w)),
    file: `assets/${file.includes('/') ? file : `img/${file}`}.png`,
  };
}
