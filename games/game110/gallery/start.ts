import { FPSMeter } from '../../../kits/first-studio/app/fps-meter.ts';
import { Localization } from '../../../kits/first-studio/app/localization.ts';
import { playOnPage } from '../../../kits/first-studio/app/start.ts';
import { Atlas, LatePicture } from '../../../kits/first-studio/gfx/atlas.ts';
import { describedAtlas } from '../../../kits/first-studio/gfx/described-atlas.ts';
import { NumericFont } from '../../../kits/first-studio/gfx/numeric-font.ts';
import { LevelMain } from '../../../kits/first-studio/levels/level-main.ts';
import { unpackText } from '../../../kits/first-studio/levels/pack.ts';
import { publishLevels } from '../../../kits/first-studio/levels/page-names.ts';
import { MODES } from '../../../kits/first-studio/modes/index.ts';
import { fitHeight } from '../../../platform/fit.ts';
import type { Load } from '../../../platform/loading.ts';
import spinners from '../assets/gallery/gallery-spinners.xml';
import balls from '../assets/tables/gallery-balls.json';
import common from '../assets/tables/gallery-common.json';
import levels from '../assets/tables/gallery-levels.json';
import robots from '../assets/tables/gallery-robots.json';
import screens from '../assets/tables/gallery-screens.json';
import shelf from '../assets/tables/gallery-shelf.json';
import snacks from '../assets/tables/gallery-snacks.json';
import effects from '../assets/tables/gallery-sounds.json';
import loading from '../assets/tables/loading.json';
import { loops } from '../assets/tables/sounds.json';
import { hallLooks } from '../scene/hall-looks.ts';
import { showScene } from '../scene/open-scene.ts';
import { PARTY } from './levels/party.ts';
import { partyScene } from './scene/party-scene.ts';
import { PictureScene } from './scene/picture-scene.ts';
import { Guide } from './screens/guide.ts';

const HEIGHT = 600;
const DENSITY = 2;
/** The kit takes the pictures of its fireworks from the first sheet. The menu needs the first three sheets. */
const SHEETS = { common, screens, robots, balls, snacks, shelf, spinners: describedAtlas(spinners) };
const AT_FIRST = 3;
const PLACES = ['shop', 'ring', 'diner', 'cellar'];
const ground = document.createElement('canvas');

/** The font of the guide. If it can't be loaded, the browser uses another font. */
async function loadFont(): Promise<void> {
  const font = new FontFace('GameSans-Regular', 'url(gallery/GameSans.woff)');
  await font.load().then((loaded) => document.fonts.add(loaded), console.warn);
}

/** The gallery of the kit: all tools and games that its levels can have, each on its own screen. */
playOnPage({
  store: 'gallery',
  fit: (width, height) => fitHeight(width, height, HEIGHT),
  loading,
  // The gallery uses the music of the bowling game.
  sounds: { ...effects, loops: { fon: loops.fon } },
  ground,
  assets() {
    const atlases = Object.entries(SHEETS).map(
      ([name, table]) => new Atlas(`gallery/gallery-${name}.webp`, table, DENSITY),
    );
    const places = new Map(PLACES.map((name) => [name, new LatePicture(`gallery/${name}.webp`, DENSITY)]));
    const [shop, ...rooms] = [...places.values()].map(({ load }) => load);
    const loadsOf = (sheets: readonly Atlas[]) => sheets.flatMap((atlas) => atlas.take());
    const words = new Localization();
    const { looks, hall } = hallLooks();
    return {
      atlases,
      places,
      words,
      looks,
      first: [...loadsOf(atlases.slice(0, AT_FIRST)), shop!, loadFont],
      later: (sounds: readonly Load[]) => ({
        games: [...loadsOf(atlases.slice(AT_FIRST)), ...rooms, () => words.load()],
        sounds,
        hall: hall.loads,
      }),
    };
  },
  open(services, { atlases, places, words, looks }) {
    Guide.words = words;
    const main = new LevelMain(services, {
      pack: unpackText(levels),
      atlases,
      background: (name) => places.get(name)?.texture ?? null,
      functions: {
        leave: () => location.replace(location.pathname),
        guide: () => main.whenThere(['games'], () => void main.addChild(new Guide())),
      },
      modes: MODES,
      needs: (level) => (level === 0 ? [] : level === PARTY ? ['games', 'hall'] : ['games']),
      scene3D: () => new PictureScene(main),
      ownScenes: { [PARTY]: () => showScene(main.desk, ground, (isPlain) => partyScene(looks, PARTY, isPlain)) },
    });
    publishLevels(main, 'd');
    main.start();
    // `&fps` in the address shows the frame rate.
    if (/[?&]fps(&|$)/.test(location.search)) {
      const digits = Array.from({ length: 10 }, (_, i) => main.batch.getTexture(`d${i}`));
      main.movieClips.push(main.addChild(new FPSMeter(new NumericFont(digits, 20), 100, 20)));
    }
  },
});
