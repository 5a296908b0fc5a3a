import { sounds } from '../../../art/board-games/files.ts';
import { board } from '../../../art/sound/index.ts';

export default sounds({ move: [500, 300, board.chess], take: [900, 400, board.take] });
