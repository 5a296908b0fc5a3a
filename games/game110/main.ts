import { playOnPage } from '../../kits/first-studio/app/start.ts';
import { LevelMain } from '../../kits/first-studio/levels/level-main.ts';
import { unpackText } from '../../kits/first-studio/levels/pack.ts';
import { fitHeight } from '../../platform/fit.ts';
import levels from './assets/tables/levels.json';
import loading from './assets/tables/loading.json';
import sounds from './assets/tables/sounds.json';
import { assets, needs } from './assets.ts';
import { openGallery } from './gallery/open.ts';
import { FunctionsForLevels } from './level-functions.ts';
import { publishGame } from './page-names.ts';
import { openScene } from './scene/open-scene.ts';

const HEIGHT = 600;
const ground = document.createElement('canvas');

if (!openGallery())
  playOnPage({
    store: 'pir2',
    keepsTitle: true,
    fit: (width, height) => fitHeight(width, height, HEIGHT),
    leastRows: HEIGHT,
    loading,
    sounds,
    ground,
    assets,
    open(services, loaded) {
      const main = new LevelMain(services, {
        pack: unpackText(levels),
        atlases: [loaded.atlas],
        background: () => null,
        functions: FunctionsForLevels,
        needs,
        scene3D: () => openScene(main.desk, ground, loaded),
      });
      publishGame(main);
      main.start();
    },
  });
