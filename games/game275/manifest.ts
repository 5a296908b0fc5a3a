import { studioPage } from '../../kits/class-per-file-studio/page/studio-page.ts';
import { manifest } from '../../shell/manifest.ts';
import { PAGE_TUNING } from './rules/tuning.ts';

export default manifest({
  name: 'Batter Up',
  orientation: 'portrait',
  page: studioPage({
    title: 'Batter Up',
    canvas: { width: 790, height: 960 },
    hold: 'portrait',
    fonts: ['panel-caps', 'hud-digits'],
    tuning: PAGE_TUNING,
    stoppedColour: '#14401c',
  }),
});
