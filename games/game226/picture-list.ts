// All pictures of the game by their sheets: the size of a frame in pixels, and the number of frames. The drawing
// scripts and the game use the same list, so a missing picture doesn't change the layout.

type Listed = readonly [w: number, h: number, frames?: number];

/** The characters in the picture of the digits, in their order there. */
export const SIGNS = '0123456789:-x';

/** Sheets in the order in which the game needs them. */
export const SHEETS = {
  /** For the loading screen. Its background is part of the page. */
  start: {
    title: [680, 346],
    rack: [1060, 480],
    loaderBase: [399, 54],
    loaderFill: [399, 54],
    loaderHighlight: [399, 54],
  },
  /** For the main menu. */
  menu: {
    playButton: [232, 233, 2],
    helpButton: [183, 183, 2],
    statsButton: [183, 183, 2],
    settingsButton: [183, 183, 2],
    moreGames: [200, 200],
    qorvela: [230, 60],
  },
  /** For the windows that the menu's buttons open. */
  windows: {
    pVpButton: [470, 211, 2],
    pVAIButton: [468, 210, 2],
    quitButton: [183, 183, 2],
    panel3: [240, 240],
    panel4: [900, 440],
    switch: [152, 55, 2],
    plusButton: [113, 112, 2],
    minusButton: [113, 112, 2],
    highScore: [72, 62],
    clockIcon: [80, 96],
    gameController: [96, 80],
    font6: [56, 77, 13],
  },
  cloth: { pockets: [1600, 910], cloth: [1600, 910] },
  tableTop: { tableTop: [1600, 910] },
  play: {
    solidsSpriteSheet: [48, 48, 9],
    ballSpriteSheet9: [50, 50, 41],
    ballSpriteSheet10: [50, 50, 41],
    ballSpriteSheet11: [50, 50, 41],
    ballSpriteSheet12: [50, 50, 41],
    ballSpriteSheet13: [50, 50, 41],
    ballSpriteSheet14: [50, 50, 41],
    ballSpriteSheet15: [50, 50, 41],
    spotSpriteSheet: [38, 38, 16],
    shade: [72, 72],
    shadow: [92, 92],
    cue: [760, 20],
    cueShadow: [760, 53],
    marker: [76, 76, 60],
    mover: [124, 124],
    menuButton: [131, 131, 2],
    powerBarBG: [108, 620],
    powerBarBase: [72, 560],
    powerBarTop: [108, 620],
    rackBG: [400, 92],
    guiPanel1: [172, 86],
    guiSolids: [102, 102, 7],
    guiStripes: [101, 102, 7],
    '8ball': [72, 66],
    turnArrow: [69, 76, 2],
    humanIcon: [119, 118, 3],
    aiIcon: [120, 120],
    spinSetterSmall: [150, 150],
    cueBallSpot: [24, 24],
    spinSetterZoom: [390, 390],
    cueBallSpotZoom: [60, 60],
    mouseSprite: [132, 116, 3],
    hand: [110, 160],
    dottedLine: [130, 40],
  },
  /** For the pause, fouls and results. */
  notices: {
    panel: [240, 240],
    paused: [400, 120],
    playButtonSmall: [182, 183, 2],
    replayButton: [183, 183, 4],
    muteButton: [183, 183, 4],
    foulDisplay: [840, 470],
    foulHighlight: [760, 380],
    illegalContacts: [345, 137, 4],
    illegalShots: [324, 324, 3],
    illegalBreak: [324, 324],
    cross: [80, 80],
    tick: [80, 80],
    heroes: [256, 340, 6],
    aiWin: [200, 160],
    playerWin: [260, 190],
    rosette: [64, 84],
    guiPanel2: [366, 104],
    score: [80, 72],
    aiLevel: [98, 97, 5],
  },
} as const satisfies Record<string, Record<string, Listed>>;
export type SheetName = keyof typeof SHEETS;
export type PictureName = { [Sheet in SheetName]: keyof (typeof SHEETS)[Sheet] }[SheetName];

const ALL: Record<PictureName, Listed> = Object.assign({}, ...Object.values(SHEETS));

interface PictureInfo {
  w: number;
  h: number;
  frames: number;
  /** Number of frames in each row of the picture. */
  columns: number;
}

export function pictureInfo(name: PictureName): PictureInfo {
  const [w, h, frames = 1] = ALL[name];
  return { w, h, frames, columns: Math.ceil(Math.sqrt((frames * h) / w)) };
}
