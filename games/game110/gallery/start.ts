import { playOnPage } from '../../../kits/first-studio/app/start.ts';
import { Atlas, LatePicture } from '../../../kits/first-studio/gfx/atlas.ts';
import { LevelMain } from '../../../kits/first-studio/levels/level-main.ts';
import { unpackText } from '../../../kits/first-studio/levels/pack.ts';
import { publishLevels } from '../../../kits/first-studio/levels/page-names.ts';
import { MODES } from '../../../kits/first-studio/modes/index.ts';
import { fitHeight } from '../../../platform/fit.ts';
import balls from '../assets/tables/gallery-balls.json';
import common from '../assets/tables/gallery-common.json';
import levels from '../assets/tables/gallery-levels.json';
import robots from '../assets/tables/gallery-robots.json';
import screens from '../assets/tables/gallery-screens.json';
import shelf from '../assets/tables/gallery-shelf.json';
import snacks from '../assets/tables/gallery-snacks.json';
import effects from '../assets/tables/gallery-sounds.json';
import spinners from '../assets/tables/gallery-spinners.json';
import loading from '../assets/tables/loading.json';
import { loops } from '../assets/tables/sounds.json';
import { PictureScene } from './scene/picture-scene.ts';

const HEIGHT = 600;
const DENSITY = 2;
/** Fireworks are looked for in the first one. */
const SHEETS = { common, screens, robots, balls, snacks, shelf, spinners };
const PLACES = ['shop', 'ring', 'diner', 'cellar'];

/** Every tool and game of the kit's levels, each on a screen of its own. */
playOnPage({
  store: 'gallery',
  fit: (width, height) => fitHeight(width, height, HEIGHT),
  loading,
  // The music is the game's own.
  sounds: { ...effects, loops: { fon: loops.fon } },
  assets() {
    const atlases = Object.entries(SHEETS).map(
      ([name, table]) => new Atlas(`gallery/gallery-${name}.webp`, table, undefined, DENSITY),
    );
    const places = new Map(PLACES.map((name) => [name, new LatePicture(`gallery/${name}.webp`, DENSITY)]));
    return {
      atlases,
      places,
      groups: [[...atlases.flatMap(({ loads }) => loads), ...[...places.values()].map(({ load }) => load)]],
    };
  },
  open(services, { atlases, places }) {
    const main = new LevelMain(services, {
      pack: unpackText(levels),
      atlases,
      background: (name) => places.get(name)?.texture ?? null,
      functions: { leave: () => location.replace(location.pathname) },
      modes: MODES,
      scene3D: () => new PictureScene(main),
    });
    publishLevels(main);
    main.start();
  },
});
