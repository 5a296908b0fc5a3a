import type { Studio } from './studio.ts';

/** The areas of a race's pause button, and of the button that ends the pause. */
export interface AwayAreas {
  pause: string;
  resume: string;
}

/** Milliseconds after the return until the race goes on. */
const RETURN = 300;

/** On a phone, leaving the page during a race opens its pause, and coming back ends it if the player hasn't. */
export function pauseWhileAway(studio: Studio, { pause, resume }: AwayAreas): void {
  const { causes } = studio.running;
  const press = (id: string): boolean => {
    const isThere = studio.userInput.aHitAreas.some((area) => area.id === id);
    if (isThere) studio.butEventHandler(id, {});
    return isThere;
  };
  const comeBack = () => {
    if (causes.has('hidden') || !studio.forcePause) return;
    studio.forcePause = false;
    press(resume);
  };
  causes.watch(() => {
    if (!causes.has('hidden')) setTimeout(comeBack, RETURN);
    else if (studio.device.isMobile && !studio.presence.qorvelaPauseActive && press(pause)) studio.forcePause = true;
  });
}
