import { manifest } from '../../shell/manifest.ts';

export default manifest({
  folder: 'game250',
  name: 'Free Kicks',
  orientation: 'portrait',
  unfinished: true,
  page: {
    kind: 'sdk',
    title: 'Zelvanto',
    packageId: 'zelvanto',
    start: { after: 2000, call: 'Spiel_Init' },
    surface: 'none',
    viewport:
      'width=device-width, height=device-height, initial-scale=1, maximum-scale=1.01, minimum-scale=1, minimal-ui',
  },
});
