import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Archery',
  orientation: 'any',
  page: canvasPage('Fennwick', 'fennwick-game', {
    viewport:
      'width=device-width, user-scalable=no, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, minimal-ui',
    around: undefined,
    leavesPolicy: true,
  }),
});
