import { Main } from '../../kits/first-studio/app/main.ts';
import { playOnPage } from '../../kits/first-studio/app/start.ts';
import { Atlas } from '../../kits/first-studio/gfx/atlas.ts';
import { Batching } from '../../kits/first-studio/gfx/batching.ts';
import { fitHeight } from '../../platform/fit.ts';
import { publish } from '../../platform/page-names.ts';
import loading from './assets/tables/loading.json';
import table from './assets/tables/pictures.json';
import sounds from './assets/tables/sounds.json';
import { Purse } from './screens/purse.ts';

const HEIGHT = 600;

playOnPage({
  store: 'example',
  fit: (width, height) => fitHeight(width, height, HEIGHT),
  loading,
  sounds,
  assets() {
    const pictures = new Atlas('img/pictures.webp', table);
    return { pictures, first: pictures.take() };
  },
  open(services, { pictures }) {
    const main = new Main(services);
    main.start(() => {
      const purse = main.addChild(new Purse(new Batching(main.canvas, pictures.images)));
      publish(purse, ['coins']);
    });
  },
});
