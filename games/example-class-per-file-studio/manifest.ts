import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Example: class-per-file studio kit',
  orientation: 'landscape',
  page: studioPage({
    title: 'Example',
    canvas: { width: 1280, height: 768 },
    hold: 'landscape',
    fonts: ['comfortaa'],
    tuning: { fullscreen: false, check_orientation: true },
  }),
  unfinished: true,
});
