import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface } from '../../../art/cups/interface.ts';
import { cupLetters, paperLetters } from '../../../art/cups/letters.ts';
import { paperPictures } from '../../../art/cups/paper-pictures.ts';
import { teamHeroes } from '../../../art/cups/team-heroes.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { stadium } from '../../../art/world/index.ts';
import { striker } from './parts/striker.ts';

/** The background of the menus: the stadium at night. */
const ground = cupGround((w, h) => stadium(w, h, { night: true, at: [0, 4.5, 0], fov: 60, fine: 2 }).canvas, {
  dusk: '#0b1148',
  cover: [0, 0.42, 0.24],
});

export default [
  ...cupLetters,
  teamHeroes(striker),
  ...cupInterface(),
  ground,
  ...paperLetters,
  paperPictures,
  ...cupDocuments('cup'),
] satisfies Recipe[];
