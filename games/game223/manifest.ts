import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Monster Trucks',
  orientation: 'landscape',
  page: canvasPage('Brakkenfel', 'brakkenfel-game', { around: 'url("images/bg.jpg") repeat' }),
});
