import { manifest } from '../../../../shell/manifest.ts';
import { boardPage } from '../../../../shell/sdk-pages.ts';

export default manifest({
  name: 'Display-list page',
  orientation: 'any',
  page: boardPage('Display', 'display', 'wrapped container'),
});
