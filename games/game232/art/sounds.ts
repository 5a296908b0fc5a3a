import { sounds } from '../../../art/board-games/files.ts';

export default sounds();
