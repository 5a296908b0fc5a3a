import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Example: first-studio kit',
  orientation: 'any',
  unfinished: true,
  page: {
    kind: 'sdk',
    title: 'Example',
    packageId: 'example',
    start: { embed: [0, 0, '1d5c82'] },
    surface: 'container',
    viewport: 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no',
    around: '#1d5c82',
    guardTouch: true,
  },
});
