import { manifest } from '../../../../shell/manifest.ts';
import { SDK_PAGES } from '../../../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game112',
  name: 'Canvas page',
  kit: 'canvas-studio',
  orientation: 'any',
  page: SDK_PAGES.game112,
});
