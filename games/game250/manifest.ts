import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Top Corner',
  orientation: 'portrait',
  page: {
    kind: 'sdk',
    title: 'Zelvanto',
    packageId: 'zelvanto',
    start: { after: 2000, call: 'Spiel_Init' },
    surface: 'none',
    around: 'linear-gradient(#2b7fe0, #9fd3fa 50%, #55ae36 50%, #2f8a2c)',
    viewport:
      'width=device-width, height=device-height, initial-scale=1, maximum-scale=1.01, minimum-scale=1, minimal-ui',
  },
});
