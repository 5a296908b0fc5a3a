import { manifest } from '../../shell/manifest.ts';
import { SDK_PAGES } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game132',
  name: 'Table Tennis',
  kit: 'canvas-studio',
  orientation: 'any',
  page: SDK_PAGES.game132,
});
