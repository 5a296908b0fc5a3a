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
  if ((page as { hostPaused?: boolean }).hostPaused) reasons.add('host');
  Object.assign(page, {
    qorvela_onPauseRequested: () => {
      reasons.add('host');
      paused?.();
    },
    qorvela_onResumeRequested: () => {
      reasons.remove('host');
      resumed?.();
    },
  });
}
