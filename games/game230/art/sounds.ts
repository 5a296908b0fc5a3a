import { sounds } from '../../../art/board-games/files.ts';
import { board, type Channels, effect, spriteOf, turned } from '../../../art/sound/index.ts';

/** The dice tumble for a second and a half: two throws and one last die, each softer than the one before. */
async function tumble(): Promise<Channels> {
  const parts = [
    { at: 0, clip: await effect(board.dice, 1) },
    { at: 0.42, clip: turned(await effect(board.dice, 2), -4) },
    { at: 0.98, clip: turned(await effect(board.die, 1), -5) },
  ];
  return spriteOf(
    parts.map((part) => ({ ...part, length: 1 })),
    1.6,
  );
}

export default sounds({ dies: [900, 1600, tumble] });
