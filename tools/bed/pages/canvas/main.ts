import { FrameClock } from '../../../../platform/clock.ts';
import { Reasons, watchHiddenPage } from '../../../../platform/reasons.ts';
import { hearHost } from '../../../../shell/host-pause.ts';
import { Sdk } from '../../../../shell/sdk.ts';

// A minimal canvas page: it reports a screen, counts frames, and pauses when the host asks for it.

const still = new Reasons();
hearHost(still);
watchHiddenPage(still);
const state = Object.assign(window, { started: 0, frames: 0, answer: '' });

Object.assign(window, {
  extGameLoad() {
    state.started++;
    const context = (document.getElementById('canvas') as HTMLCanvasElement).getContext('2d')!;
    const clock = new FrameClock(() => {
      state.frames++;
      context.fillStyle = '#4fc03a';
      context.fillRect(0, 0, 300, 150);
    });
    still.watch((any) => (any ? clock.stop() : clock.start()));
    if (!still.any) clock.start();
    const sdk = new Sdk(window, () => still.has('host'));
    void sdk.trackScreen('SCREEN_HOME');
    void sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: '1' }).then((taken) => {
      state.answer = `${taken} ${still.has('host')}`;
    });
  },
});
