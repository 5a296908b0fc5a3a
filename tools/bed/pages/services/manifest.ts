import { manifest } from '../../../../shell/manifest.ts';

export default manifest({
  name: 'Input and sound',
  orientation: 'any',
  page: {
    kind: 'own',
    title: 'Services',
    viewport: 'width=device-width, initial-scale=1',
    body: '<div id="area" style="width: 300px; height: 200px; background: #2e9df2"></div>',
    ready: 'startServices();',
  },
});
