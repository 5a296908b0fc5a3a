import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Paddle Football',
  orientation: 'portrait',
  page: studioPage({
    title: 'Paddle Football',
    canvas: { width: 1120, height: 1400 },
    hold: 'portrait',
    fonts: ['comfortaabold'],
    tuning: PAGE_TUNING,
  }),
});
