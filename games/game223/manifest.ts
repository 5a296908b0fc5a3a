import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game223',
  name: 'Monster Trucks',
  orientation: 'landscape',
  page: canvasPage('Brakkenfel', 'brakkenfel-game', { around: 'url("images/bg.jpg") repeat' }),
});
