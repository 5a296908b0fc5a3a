import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface, key, painted, tallTree } from '../../../art/cups/interface.ts';
import { cupLetters, paperLetters } from '../../../art/cups/letters.ts';
import { keeperPictures, matchPictures } from '../../../art/cups/match-pictures.ts';
import { paperPictures } from '../../../art/cups/paper-pictures.ts';
import { studioLogo } from '../../../art/cups/studio-logo.ts';
import { teamHeroes } from '../../../art/cups/team-heroes.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ICONS, TONES } from '../../../art/ui/index.ts';
import { meadow } from '../../../art/world/places/country/lands.ts';
import { openGround } from '../../../art/world/places/country/open-ground.ts';
import { TALL_TREE } from '../rules/tall-tree.ts';
import { captain } from './parts/captain.ts';

/** The background of the menus: the meadow on which the league plays. */
const ground = cupGround((w, h) => openGround(w, h, meadow, { horizon: 0.46, eye: 2.84, fov: 54, fine: 2 }).canvas, {
  dusk: '#0e3b4e',
  cover: [0.06, 0.34, 0.36],
});

export default [
  ...cupLetters,
  teamHeroes(captain),
  ...cupInterface(
    {},
    {
      studiologo: painted(250, 76, studioLogo),
      'fullscreen/00': key(56, 56, { tone: TONES.blue, icon: ICONS.expand }),
      'fullscreen/01': key(56, 56, { tone: TONES.blue, icon: ICONS.shrink }),
    },
  ),
  tallTree(TALL_TREE),
  ground,
  ...paperLetters,
  paperPictures,
  matchPictures,
  ...keeperPictures,
  ...cupDocuments('league'),
] satisfies Recipe[];
