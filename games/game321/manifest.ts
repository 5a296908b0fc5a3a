import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Skeet',
  orientation: 'landscape',
  page: studioPage({
    title: 'Skeet',
    canvas: { width: 1280, height: 768 },
    hold: 'landscape',
    fonts: ['arialbold'],
    tuning: PAGE_TUNING,
    stoppedColour: '#16306e',
  }),
});
