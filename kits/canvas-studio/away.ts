import type { Studio } from './studio.ts';

/** The areas of a race's pause button, and of the button that ends the pause. */
export interface AwayAreas {
  pause: string;
  resume: string;
}

/** Milliseconds after the return until the race goes on. */
const RETURN = 300;
/** Why the game is silent while the player is in another window. */
const ELSEWHERE = 'elsewhere';

/**
 * On a phone, leaving the page during a race opens its pause, and coming back ends it if the player hasn't. Where the
 * browser tells that the player has turned to another window, that counts too; elsewhere than on phones the game only
 * falls silent then, as it can still be seen. Returns how to end such a pause at once.
 */
export function pauseWhileAway(studio: Studio, { pause, resume }: AwayAreas): () => void {
  const { presence, running } = studio;
  const { causes, silence } = running;
  const press = (id: string): boolean => {
    const isThere = studio.userInput.aHitAreas.some((area) => area.id === id);
    if (isThere) studio.butEventHandler(id, {});
    return isThere;
  };
  const leave = () => {
    if (studio.device.isMobile && press(pause)) studio.forcePause = true;
  };
  const comeBack = () => {
    if (causes.has('hidden') || !studio.forcePause) return;
    studio.forcePause = false;
    press(resume);
  };
  const hear = () => silence.remove(ELSEWHERE);
  causes.watch(() => {
    hear();
    if (!causes.has('hidden')) setTimeout(comeBack, RETURN);
    else if (!presence.qorvelaPauseActive) leave();
  });
  if (!('chrome' in window)) return comeBack;
  window.addEventListener('blur', () => {
    if (presence.qorvelaPauseActive) return;
    presence.hasFocus = false;
    silence.add(ELSEWHERE);
    leave();
  });
  const attend = () => {
    hear();
    if (!document.hidden) presence.visibleResume();
    comeBack();
  };
  window.addEventListener('focus', () => setTimeout(attend, RETURN));
  window.addEventListener('pointerdown', hear, true);
  return comeBack;
}
