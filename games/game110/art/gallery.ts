import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { atlas, data, type Recipe } from '../../../art/recipe.ts';
import { galleryPack } from '../gallery/levels/pack.ts';
import { FRAMES, SHEETS } from './gallery/frames.ts';
import { PLACES } from './gallery/places.ts';
import { SOUND_FILES, SOUND_NAMES } from './gallery/sounds.ts';
import { WORDS } from './gallery/words.ts';

export default [
  ...Object.entries(SHEETS).map(([name, frames]) =>
    // The picture table of the spinners is XML, so that the gallery also uses the kit's reader for XML tables.
    atlas({
      file: `gallery/gallery-${name}.webp`,
      form: name === 'spinners' ? 'xml' : 'table',
      quality: 88,
      frames,
    }),
  ),
  data('tables/gallery-levels.json', () => galleryPack(FRAMES, SOUND_NAMES)),
  ...PLACES,
  ...SOUND_FILES,
  data('img/strings_enGB.json', () => JSON.stringify(WORDS, null, 2)),
  data('gallery/GameSans.woff', () => readFileSync(fontFile('Lilita One'))),
] satisfies Recipe[];
