export { FONTS as default } from '../../../art/board-games/files.ts';
