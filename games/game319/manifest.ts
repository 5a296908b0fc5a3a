import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Gloves On',
  orientation: 'landscape',
  page: studioPage({
    title: 'Gloves On',
    canvas: { width: 1280, height: 768 },
    hold: 'landscape',
    fonts: ['title-caps'],
    tuning: PAGE_TUNING,
  }),
});
