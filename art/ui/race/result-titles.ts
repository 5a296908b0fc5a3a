import type { AtlasFrame } from '../../recipe.ts';
import { enlarged, MESSAGE, type WordLook, wordPicture } from '../index.ts';

/** A word on the upper edge of the results window. */
export const resultTitle = (text: string, look: WordLook): AtlasFrame => ({
  w: 330,
  h: 52,
  draw: enlarged(wordPicture(text, 330, 52, look)),
});

/** Golden letters on a straight line, like the edge of the window below them. */
export const WON = { ...MESSAGE.gold, warp: undefined } satisfies WordLook;

export const resultTitles = {
  raceLostTitle: resultTitle('DEFEAT', MESSAGE.loss),
  raceWonTitle: resultTitle('YOU WIN!', WON),
};
