import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: '8-Ball Billiards',
  orientation: 'any',
  page: {
    kind: 'sdk',
    title: 'Ystrelle',
    packageId: 'ystrelle-game',
    start: { script: 'assets/src/16boot.js' },
    surface: 'mygame',
    around: 'url("assets/img/bgLarge.webp") center / cover black',
    viewport:
      'width=device-width, initial-scale=1.0, maximum-scale=1.0, minimum-scale=1.0, user-scalable=no, minimal-ui',
  },
});
