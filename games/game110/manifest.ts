import { manifest } from '../../shell/manifest.ts';
import { SHARED_BACKGROUND } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Ten-Pin Bowling',
  orientation: 'any',
  page: {
    kind: 'sdk',
    title: 'Tarrowmere',
    packageId: 'tarrowmere',
    start: { embed: [0, 0, 'E4631D'] },
    surface: 'container',
    viewport: 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no',
    around: SHARED_BACKGROUND,
    guardTouch: true,
  },
});
