import type { Reasons } from '../platform/reasons.ts';

/**
 * Defines the functions that the host calls to pause and resume a game, and sets the reason 'host' in between. A pause
 * that was requested before the bundle ran isn't lost: the page has noted it in `hostPaused`.
 */
export function hearHost(
  reasons: Pick<Reasons<'host'>, 'add' | 'remove'>,
  { paused, resumed }: { paused?: () => void; resumed?: () => void } = {},
  page: object = window,
): void {
  const notes = page as { hostPaused?: boolean };
  if (notes.hostPaused) reasons.add('host');
  Object.assign(page, {
    // Scripts of the page that are loaded later read `hostPaused` too.
    qorvela_onPauseRequested: () => {
      notes.hostPaused = true;
      reasons.add('host');
      paused?.();
    },
    qorvela_onResumeRequested: () => {
      notes.hostPaused = false;
      reasons.remove('host');
      resumed?.();
    },
  });
}
