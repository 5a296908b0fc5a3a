import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface } from '../../../art/cups/interface.ts';
import { cupLetters } from '../../../art/cups/letters.ts';
import type { Recipe } from '../../../art/recipe.ts';

export default [...cupLetters, cupInterface, cupGround, ...cupDocuments('keeper')] satisfies Recipe[];
