import type { CallRecord } from '../sdk/calls.ts';

// The development host's panel: buttons that pause and resume the game, and a list of the calls between game and host.

interface HostPage {
  hostRecord?: CallRecord;
  hostPause?(): void;
  hostResume?(): void;
  vantrelPause?(): void;
  vantrelResume?(): void;
  qorvela_onPauseRequested?(): void;
  qorvela_onResumeRequested?(): void;
}
const page = window as unknown as HostPage;

// `hostPause` belongs to the SDK's stand-in. Games without the SDK define one of the other two pairs.
const pause = () => (page.hostPause ?? page.vantrelPause ?? page.qorvela_onPauseRequested)?.();
const resume = () => (page.hostResume ?? page.vantrelResume ?? page.qorvela_onResumeRequested)?.();

function button(label: string, press: () => void): HTMLButtonElement {
  const made = document.createElement('button');
  made.textContent = label;
  made.addEventListener('click', press);
  return made;
}

export function openPanel(): void {
  const panel = document.createElement('div');
  panel.id = 'host-panel';
  panel.style.cssText =
    'position:fixed;right:0;bottom:0;z-index:99998;max-width:60vw;padding:6px;border-radius:8px 0 0 0;' +
    'background:#101c58dd;color:#fff;font:12px/1.4 system-ui,sans-serif';
  const log = document.createElement('pre');
  log.style.cssText = 'max-height:30vh;overflow:auto;margin:4px 0 0;white-space:pre-wrap';
  const unheard = document.createElement('div');
  addEventListener('unheard', (event) => {
    unheard.textContent = `not heard: ${(event as CustomEvent<string>).detail}`;
  });
  const show = () => {
    const calls = page.hostRecord?.calls ?? [];
    log.textContent = calls
      .map(({ call, values, answer }) => `${call} ${values.map((v) => JSON.stringify(v)).join(' ')} ${answer ?? ''}`)
      .join('\n');
    log.scrollTop = log.scrollHeight;
  };
  panel.append(
    button('Pause', pause),
    button('Resume', resume),
    button('Hide', () => panel.remove()),
    unheard,
    log,
  );
  document.body.appendChild(panel);
  page.hostRecord?.onChange(show);
  show();
}
