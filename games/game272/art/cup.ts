import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface } from '../../../art/cups/interface.ts';
import { cupLetters, paperLetters } from '../../../art/cups/letters.ts';
import { keeperPictures, matchPictures } from '../../../art/cups/match-pictures.ts';
import { paperPictures } from '../../../art/cups/paper-pictures.ts';
import type { Recipe } from '../../../art/recipe.ts';

export default [
  ...cupLetters,
  cupInterface,
  cupGround,
  ...paperLetters,
  paperPictures,
  matchPictures,
  ...keeperPictures,
  ...cupDocuments('league'),
] satisfies Recipe[];
