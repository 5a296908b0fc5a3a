import { sounds } from '../../../art/board-games/files.ts';
import { board } from '../../../art/sound/index.ts';

export default sounds({ dies: [900, 1600, board.dice] });
