import type { AtlasFrame } from '../../recipe.ts';
import { enlarged, MESSAGE, type WordLook, wordPicture } from '../index.ts';

/** A word over the upper edge of the result's window. */
export const resultTitle = (text: string, look: WordLook): AtlasFrame => ({
  w: 330,
  h: 52,
  draw: enlarged(wordPicture(text, 330, 52, look)),
});

/** Gold, and straight as the edge that it lies on. */
export const WON = { ...MESSAGE.gold, warp: undefined } satisfies WordLook;

export const resultTitles = {
  raceLostTitle: resultTitle('DEFEAT', MESSAGE.loss),
  raceWonTitle: resultTitle('YOU WIN!', WON),
};
