import { manifest } from '../../../../shell/manifest.ts';
import { canvasPage } from '../../../../shell/sdk-pages.ts';

export default manifest({
  name: 'Page that starts late',
  orientation: 'any',
  page: {
    ...canvasPage('Late', 'late', { start: { after: 2000, call: 'Spiel_Init' } }),
    surface: 'none',
  },
});
