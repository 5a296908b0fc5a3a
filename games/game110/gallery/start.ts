import { FPSMeter } from '../../../kits/first-studio/app/fps-meter.ts';
import { Localization } from '../../../kits/first-studio/app/localization.ts';
import { playOnPage } from '../../../kits/first-studio/app/start.ts';
import { Atlas, LatePicture } from '../../../kits/first-studio/gfx/atlas.ts';
import { NumericFont } from '../../../kits/first-studio/gfx/numeric-font.ts';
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
import { Guide } from './screens/guide.ts';

const HEIGHT = 600;
const DENSITY = 2;
/** Fireworks are looked for in the first one. */
const SHEETS = { common, screens, robots, balls, snacks, shelf, spinners };
const PLACES = ['shop', 'ring', 'diner', 'cellar'];

/** The face of the guide's words; without it another one does. */
async function loadFont(): Promise<void> {
  const font = new FontFace('GameSans-Regular', 'url(gallery/GameSans.woff)');
  await font.load().then((loaded) => document.fonts.add(loaded), console.warn);
}

/** Every tool and game of the kit's levels, each on a screen of its own. */
playOnPage({
  store: 'gallery',
  fit: (width, height) => fitHeight(width, height, HEIGHT),
  loading,
  // The music is the game's own.
  sounds: { ...effects, loops: { fon: loops.fon } },
  assets() {
    const atlases = Object.entries(SHEETS).map(
      ([name, table]) => new Atlas(`gallery/gallery-${name}.webp`, table, DENSITY),
    );
    const places = new Map(PLACES.map((name) => [name, new LatePicture(`gallery/${name}.webp`, DENSITY)]));
    const words = new Localization();
    const pictures = [...atlases.flatMap((atlas) => atlas.take()), ...[...places.values()].map(({ load }) => load)];
    return { atlases, places, words, first: [...pictures, () => words.load(), loadFont] };
  },
  open(services, { atlases, places, words }) {
    const main = new LevelMain(services, {
      pack: unpackText(levels),
      atlases,
      background: (name) => places.get(name)?.texture ?? null,
      functions: {
        leave: () => location.replace(location.pathname),
        guide: () => void main.addChild(new Guide(main, words)),
      },
      modes: MODES,
      scene3D: () => new PictureScene(main),
    });
    publishLevels(main);
    main.start();
    // `&fps` in the address counts the frames.
    if (/[?&]fps(&|$)/.test(location.search)) {
      const digits = Array.from({ length: 10 }, (_, i) => main.batch.getTexture(`d${i}`));
      main.movieClips.push(main.addChild(new FPSMeter(new NumericFont(digits, 20), 100, 20)));
    }
  },
});
