import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Table Football',
  orientation: 'landscape',
  page: studioPage({
    title: 'Table Football',
    canvas: { width: 1920, height: 1080 },
    hold: 'landscape',
    fonts: ['comfortaabold'],
    tuning: PAGE_TUNING,
    stoppedColour: '#1e1510',
  }),
});
