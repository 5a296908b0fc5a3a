import type { Studio } from './studio.ts';

/** The areas of a race's pause button, and of the button that ends the pause. */
export interface AwayAreas {
  pause: string;
  resume: string;
}

/** Milliseconds between the player's return and the end of the pause. */
const RETURN = 300;
/** The reason for silence while the player uses another window. */
const ELSEWHERE = 'elsewhere';

/**
 * On a phone, a race pauses when the player leaves the page, and goes on after the return. In browsers with a `chrome`
 * object, it also pauses when the player changes to another window. On a computer, another window only silences the
 * game, because the game may still be visible. Returns a function that ends such a pause at once.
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
