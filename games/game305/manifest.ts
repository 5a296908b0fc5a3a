import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Swipe Basketball',
  orientation: 'portrait',
  page: studioPage({
    title: 'Swipe Basketball',
    canvas: { width: 768, height: 1400 },
    hold: 'portrait',
    fonts: ['comfortaa'],
    tuning: PAGE_TUNING,
  }),
});
