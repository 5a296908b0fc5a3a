import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Example: canvas studio kit',
  orientation: 'any',
  page: canvasPage('Example', 'example'),
  unfinished: true,
});
