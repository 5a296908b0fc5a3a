import type { ElementSource, LevelSource } from '../../../kits/first-studio/levels/compiler/index.ts';
import { CLEAR } from './menus.ts';
import { TABLE, tableParts } from './score-table.ts';

const MIDDLE = 650;
/** The size of a digit in units, at scale 1. */
const DIGIT = { w: 15, h: 24 };
const SIZES = { total5: 1, total10: 0.8, ball5: 0.76, ball10: 0.72 };

/** A text whose digit is centred in a cell. */
function cell(clip: keyof typeof SIZES, name: string, folder: string, [x, y, w, h]: readonly number[]): ElementSource {
  const size = SIZES[clip];
  return {
    clip,
    name: `${name}_edit_center`,
    folder,
    layer: 'Simple_Nums',
    x: x! + (w! - DIGIT.w * size) / 2,
    y: y! + (h! - DIGIT.h * size) / 2,
  };
}

function table(set: 1 | 2, player: 1 | 2): ElementSource[] {
  const frames = set === 1 ? 10 : 5;
  const folder = `Table${set}_${player}`;
  const top = TABLE.tops[player - 1]!;
  const middle = { x: TABLE.x + TABLE.w / 2, y: top + TABLE.h / 2 + 2 };
  const parts = tableParts(frames).map(({ name, kind, at: [x, y, w, h] }): ElementSource => {
    const place = [TABLE.x + x, top + y, w, h] as const;
    if (kind === 'total') return cell(`total${frames}`, name, folder, place);
    if (kind === 'ball') return cell(`ball${frames}`, name, folder, place);
    if (kind === 'table') return { clip: 'tableLight', name, folder, ...middle };
    const isLast = name === `frameHighlighter${frames}`;
    const clip = `frameLight${frames}${isLast ? 'Last' : ''}`;
    return { clip, name, folder, x: place[0] + w / 2, y: place[1] + h / 2 };
  });
  return [{ clip: `table${frames}_${player}`, folder, ...middle }, ...parts];
}

const inFolder = (folder: string, elements: ElementSource[]) => elements.map((element) => ({ folder, ...element }));

export const MATCH: LevelSource = {
  bg: { i: CLEAR },
  setup: { has3DScene: true, Bowling3DMode: true, BlockCameraInteractive: true },
  elements: [
    // The result's dark background lies below the tables and scores, so that they stay bright.
    ...inFolder('FinishScreen', [
      { clip: 'night', name: 'fill', x: MIDDLE, y: 300 },
      { clip: 'rays', name: 'onePlayerRays', x: MIDDLE, y: 252, scale: 0.78 },
      { clip: 'drawLights', name: 'drawRays1', x: MIDDLE, y: 240 },
    ]),
    ...([1, 2] as const).flatMap((set) => ([1, 2] as const).flatMap((player) => table(set, player))),
    { clip: 'players', name: 'p1Icon', x: 210, y: 526 },
    { clip: 'gold', name: 'p1PointsTF_edit_center', x: 302, y: 516 },
    { clip: 'players', name: 'p2Icon', x: 1090, y: 526 },
    { clip: 'pale', name: 'p2PointsTF_edit_center', x: 964, y: 516 },
    { clip: 'pause', name: 'pauseButton', x: 1246, y: 200 },
    { clip: 'swipe', name: 'tutorSwipe', x: 795, y: 396, scale: 0.62 },
    { clip: 'swipe', name: 'tutorThrow', x: MIDDLE, y: 430 },
    { clip: 'turns', name: 'moveInformMC', folder: 'CenterY', x: MIDDLE, y: 300 },
    { clip: 'results', name: 'shootResultInform', x: MIDDLE, y: 300 },
    ...inFolder('FinishScreen', [
      { clip: 'glow', name: 'fsCupLight', x: 752, y: 216, scale: 1.3 },
      { clip: 'drawn', name: 'drawIcon1', x: 550, y: 240 },
      { clip: 'drawn', name: 'drawIcon2', x: 750, y: 240 },
      { clip: 'drawSign', name: 'drawRays2', x: MIDDLE, y: 348 },
      { clip: 'winner', name: 'winnerMC', x: MIDDLE, y: 262 },
      { clip: 'cup', name: 'cupMC', x: 752, y: 214 },
      { clip: 'final', name: 'fsScoreTF_edit_center', x: 618, y: 372 },
      { clip: 'restart', name: 'restartFS', x: 604, y: 528 },
      { clip: 'home', name: 'homeBtnFS', x: 718, y: 528 },
    ]),
    ...inFolder('PauseScreen', [
      { clip: 'night', name: 'fill', x: MIDDLE, y: 300 },
      { clip: 'boardPause', x: MIDDLE, y: 300 },
      { clip: 'home', name: 'pauseHomeBtn', x: 528, y: 326 },
      { clip: 'resume', name: 'pauseResumeBtn', x: 754, y: 326 },
      { clip: 'sound', name: 'soundBtn', x: 630, y: 326 },
    ]),
  ],
};
