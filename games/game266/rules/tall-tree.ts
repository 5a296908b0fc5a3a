// Its picture follows the same places.
export { TALL_TREE } from '../../../kits/event-sheet/cups/tall-tree.ts';
