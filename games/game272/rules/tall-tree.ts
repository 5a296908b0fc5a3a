// The picture in `art/cup.ts` is drawn for the same positions.
export { TALL_TREE } from '../../../kits/event-sheet/cups/tall-tree.ts';
