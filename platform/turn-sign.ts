import type { RunningGame } from './running-game.ts';
import { WHOLE_WINDOW } from './whole-window.ts';

/** Pauses the game while a phone or tablet is held the wrong way, and asks the player to turn it. */
export function askToTurn(running: RunningGame, way: 'portrait' | 'landscape'): void {
  const sign = document.createElement('div');
  sign.style.cssText = `${WHOLE_WINDOW}z-index:1000;display:none;flex-direction:column;align-items:center;
    justify-content:center;background:#1a1d42;color:#fff;font:700 7vmin sans-serif;text-align:center`;
  const phone = sign.appendChild(document.createElement('div'));
  phone.style.cssText = `box-sizing:border-box;width:20vmin;height:34vmin;margin-bottom:9vmin;border:solid #ffb422;
    border-width:4vmin 1.6vmin;border-radius:4vmin`;
  // The phone on the sign turns from how the device is held to how it should be held.
  const held = way === 'portrait' ? 90 : 0;
  const turns = [held, held, held - 90, held - 90].map((degrees) => ({ transform: `rotate(${degrees}deg)` }));
  phone.animate?.(turns, { duration: 2400, iterations: Infinity, easing: 'ease-in-out' });
  sign.append('Please rotate your device');
  document.body.appendChild(sign);
  const look = () => {
    sign.style.display = running.causes.has('turned') ? 'flex' : 'none';
  };
  running.causes.watch(look);
  running.wantsHeld(way);
  look();
}
