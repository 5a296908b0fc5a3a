import { manifest } from '../../../../shell/manifest.ts';
import { canvasPage } from '../../../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game112',
  name: 'Canvas page',
  orientation: 'any',
  page: canvasPage('Canvas', 'canvas'),
});
