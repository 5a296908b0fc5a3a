import type { Reasons } from '../platform/reasons.ts';

/**
 * Defines the hooks by which the host pauses and resumes a game, and keeps the reason 'host' while it does. What the host
 * asked before the bundle ran is taken over from the page: no request is lost while the game loads.
 */
export function hearHost(
  reasons: Pick<Reasons<'host'>, 'add' | 'remove'>,
  { paused, resumed }: { paused?: () => void; resumed?: () => void } = {},
  page: object = window,
): void {
  const notes = page as { hostPaused?: boolean };
  if (notes.hostPaused) reasons.add('host');
  Object.assign(page, {
    // A script of the page that comes later reads the note, too.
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
