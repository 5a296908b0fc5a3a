import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Penalty Kick',
  orientation: 'landscape',
  page: studioPage({
    title: 'Penalty Kick',
    canvas: { width: 1360, height: 640 },
    hold: 'landscape',
    fonts: ['lilitaone'],
    tuning: PAGE_TUNING,
  }),
});
