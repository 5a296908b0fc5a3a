/**
 * The pictures of the sheet in the order of their frames: name, columns, rows. Some pictures no longer exist, but their
 * frames keep their numbers.
 */
export const FRAME_GROUPS: readonly (readonly [name: string, columns: number, rows: number])[] = [
  ['tileBg', 1, 1],
  ['titleStartBut', 1, 1],
  ['titleStart2But', 1, 1],
  ['titleStartButCont', 1, 1],
  ['titleLogo', 1, 1],
  ['TestClip', 1, 1],
  ['blank', 1, 1],
  ['coinSheet', 4, 1],
  ['teamBodySheet', 5, 4],
  ['teamLegSheet', 10, 4],
  ['ballSheet', 4, 1],
  ['goalSheet', 1, 1],
  ['smokeSheet', 4, 3],
  ['powerSheet', 1, 11],
  ['PartBangSheet', 4, 2],
  ['levSelectBg', 1, 1],
  ['matchOverGfk', 1, 1],
  ['matchGoalGfk', 1, 1],
  ['timeGfk', 1, 1],
  ['playBut', 1, 1],
  ['backBut', 1, 1],
  ['subBut', 1, 1],
  ['levSelTable', 1, 1],
  ['leagueGlow', 1, 1],
  ['guideButUp0', 1, 1],
  ['guideButUp1', 1, 1],
  ['titleMoreGamesBut', 1, 1],
  ['joyStickBack', 1, 1],
  ['joyStickFront', 1, 1],
  ['joyStickFrontBlank', 1, 1],
  ['joyStickKick', 1, 1],
  ['joyStickFrontYellow', 1, 1],
  ['colCircSheet', 4, 1],
  ['blackLoz', 1, 1],
  ['nextBut', 1, 1],
  ['againBut', 1, 1],
  ['menuBut', 1, 1],
  ['timeBut', 1, 1],
  ['bestClip', 1, 1],
  ['guiNumsBig', 10, 1],
  ['guiNumsSmall', 10, 1],
  ['PointsPartSheet', 3, 1],
  ['obst_circ', 1, 1],
  ['obst_rect', 1, 1],
  ['butPause', 1, 1],
  ['butBack', 1, 1],
  ['butSound', 2, 1],
  ['obst_circ2', 1, 1],
  ['obst_rect2', 1, 1],
  ['puSheet', 2, 1],
  ['puSheet2', 6, 1],
  ['teamBodySheetSad', 5, 4],
  ['inGameBgTop', 1, 1],
  ['inGameBgTop2', 1, 1],
  ['inGameBgPitch', 1, 1],
  ['wallEdges', 1, 1],
  ['flashParticle', 1, 1],
  ['levSelectBg2', 1, 1],
  ['matchStartGfk', 1, 1],
  ['bitmapFont', 16, 6],
];

/** Further pictures, which only the fine sheet has. Their frame numbers continue those of the sheet. */
export const EXTRA_GROUPS: typeof FRAME_GROUPS = [
  ['shadow', 1, 1],
  ['podiumSheet', 5, 4],
  ['podiumGlow', 1, 1],
  ['ice', 1, 1],
  ['fireTail', 1, 1],
  ['obst_tall', 1, 1],
  ['obst_tall2', 1, 1],
  ['scorePlate', 1, 1],
  ['cup', 1, 1],
  ['titleLetters', 9, 3],
  ['veil', 1, 1],
  ['pausedPlate', 1, 1],
];

const FIRST_FRAMES = new Map<string, number>();
let count = 0;
for (const [name, columns, rows] of [...FRAME_GROUPS, ...EXTRA_GROUPS]) {
  FIRST_FRAMES.set(name, count);
  count += columns * rows;
}

/** The first frame of a picture. 0 for an unknown name. */
export const getBase = (name: string): number => FIRST_FRAMES.get(name) ?? 0;

/** The frame of the digit 0. The other digits follow. */
export const BASE_FRAME_GUI_TEXT_NUMS = getBase('guiNumsBig');
