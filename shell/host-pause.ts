import type { Reasons } from '../platform/reasons.ts';

/**
 * Defines the hooks by which the host pauses and resumes a game, and keeps the reason 'host' while it does. Installed
 * as soon as the bundle runs: a request that comes while the game still loads is not lost.
 */
export function hearHost(
  reasons: Reasons<string>,
  { paused, resumed }: { paused?: () => void; resumed?: () => void } = {},
  page: object = window,
): void {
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
