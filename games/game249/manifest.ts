import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Football League',
  orientation: 'landscape',
  page: {
    kind: 'sdk',
    title: 'Brightmoor',
    packageId: 'pommerlyn',
    start: { embed: [800, 500, '475829'] },
    surface: 'container',
    viewport: 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no',
    around: '#475829',
    guardTouch: true,
  },
});
