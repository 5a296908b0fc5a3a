import { manifest } from '../../../../shell/manifest.ts';
import { canvasPage } from '../../../../shell/sdk-pages.ts';

export default manifest({
  name: 'Canvas page',
  orientation: 'any',
  page: canvasPage('Canvas', 'canvas'),
});
