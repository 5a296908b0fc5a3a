import { sounds } from '../../../art/board-games/files.ts';
import { board, jingles, ui } from '../../../art/sound/index.ts';

export default sounds({
  take: [900, 400, board.take],
  won: [1400, 3300, jingles.win],
  lost: [4800, 1400, jingles.beaten],
  drawn: [6300, 600, ui.ding],
});
