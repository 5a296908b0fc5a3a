/*
 * Builds a team figure from pictures that share one spot and size: a base picture and, unless the
 * player is a keeper, shorts, shirt and stripes tinted in the home kit.
 */
import { Sine } from '../../behaviours/sine.ts';
import type { Layer } from '../../scene/layer.ts';
import { kitColours } from '../rules/kit-colours.ts';
import { TEAM } from '../rules/state.ts';
import type { CupScreen } from './cup-screen.ts';

const SIZE = { width: 150, height: 210 };

/** A member of the player's team, happy or sad, with the feet at `x` and `y`. Field players wear the home kit. */
export function teamHero(screen: CupScreen, layer: Layer, isGlad: boolean, x: number, y: number, size = 1): void {
  const { state, choices } = screen.cup;
  const name = isGlad ? 'glad' : 'beaten';
  const put = (part = '', tint = 0xffffff, frame = 0) => {
    const thing = layer.picture(`${name}${part}`, x, y, SIZE.width * size, SIZE.height * size, {
      originY: 1,
      tint,
      frame,
    });
    // Every part gets its own movement with the same settings, so the clothes stay aligned with
    // the body.
    thing.does(
      isGlad
        ? new Sine(thing, 'y', { period: 0.7, magnitude: 4 })
        : new Sine(thing, 'angle', { period: 3.4, magnitude: 1 }),
    );
  };
  put();
  if (choices.isKeeper) return;
  const { pattern, shirt, second, shorts } = kitColours(state, String(state.teamsArray.at(state.myTeamID, TEAM.home)));
  put('shorts', shorts);
  put('shirt', shirt);
  // Patterns count from 1 but frames from 0, so pattern 3 shows frame 2. An unreadable pattern is
  // 0 and stays at frame 0.
  put('stripes', second, Math.max(0, pattern - 1));
}
