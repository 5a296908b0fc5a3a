import { manifest } from '../../../../shell/manifest.ts';
import { SDK_PAGES } from '../../../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game250',
  name: 'Page that starts late',
  kit: 'canvas-studio',
  orientation: 'any',
  page: SDK_PAGES.game250,
});
