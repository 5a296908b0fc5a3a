import { aim, aimArrow, aimStart, kickMark } from '../../cups/aim.ts';
import { crown, cupTree, SLOTS } from '../../cups/bracket.ts';
import { strip } from '../../cups/group-table.ts';
import { frontPage, headline, PAGE } from '../../cups/newspaper.ts';
import { pairMarker, scoreBox } from '../../cups/pairs.ts';
import { drawing, label, type Paper } from '../../ui/index.ts';

const K = 2;
const NAMES = ['HERONS', 'COMETS', 'PICKLES', 'YETIS', 'OTTERS', 'MUFFINS', 'ROBOTS', 'SNAILS'];
const team = (paper: Paper, i: number, x: number, y: number, size = 18): void => {
  label(paper, NAMES[i % NAMES.length]!, x + size * 0.9, y + 0.3, { size: size * 0.8, align: 'left' });
};

/** Pictures that the cup games share: pairs, bracket, a row of the table, newspaper, aim and kicks. */
export const cups = drawing(
  780 * K,
  450 * K,
  (paper) => {
    const c = paper.at();
    c.fillStyle = '#2f6d52';
    c.fillRect(0, 0, 780, 450);
    cupTree(paper, [0, 16, 24]);
    crown(paper);
    for (const [slot, [x, y]] of SLOTS.entries()) if (slot < 28) team(paper, slot, x, y, 17);
    for (let i = 0; i < 3; i++) {
      for (const side of [1, -1] as const) pairMarker(paper, side > 0 ? 500 : 720, 26 + i * 26, side, i === 1);
      scoreBox(paper, 'V', 610, 26 + i * 26);
    }
    strip(paper, 630, 118, 284, 34, true);
    team(paper, 2, 512, 118, 24);
    for (let i = 0; i < 5; i++) kickMark(paper, 650 + i * 25, 118, ([2, 2, 1, 2, 0] as const)[i]!);
    paper.inset(
      (inner) => {
        frontPage(inner);
        headline(inner, 'PICKLES: OUR BUS PLAYED BETTER THAN WE DID', 45, 49);
      },
      { w: PAGE.w, h: PAGE.h },
      618,
      372,
      0.76,
    );
    aimStart(paper, 740, 292);
    aim(paper, 740, 196);
    aimArrow(paper, 560, 300, -0.4);
  },
  K,
);
