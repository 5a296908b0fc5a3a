/*
 * Shows the footballer and switches between his pictures. While no film plays, `aim` picks a
 * single picture from the shot strength; `kick`, `beaten` and `cheer` start films, which take
 * precedence over it.
 */
import { Animation } from '../../../kits/event-sheet/behaviours/animation.ts';
import { Flash } from '../../../kits/event-sheet/behaviours/simple.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { PLAYER } from '../rules/pitch.ts';
import { Standing } from './standing.ts';

/** Size of the footballer's pictures in units, and the spot in them on which he stands. */
const PICTURE = { width: 178, height: 188, originX: 84 / 178, originY: 172 / 188 };
const FRAMES = { aims: 6, kicks: 6, beaten: 3, cheers: 2 };

/** The footballer. */
export class Striker {
  readonly thing: Standing;
  private readonly film: Animation;
  private readonly flash: Flash;

  constructor(layer: Layer, shadows: Layer) {
    shadows.picture('shadow', PLAYER.x + 8, PLAYER.y, 96, 30);
    this.thing = layer.add(new Standing('player', PLAYER.x, PLAYER.y, { ...PICTURE, animation: 'aims' }));
    this.film = this.thing.does(new Animation(this.thing));
    this.flash = this.thing.does(new Flash(this.thing));
  }

  /** The footballer draws his leg back, further for a stronger shot. */
  aim(strength: number): void {
    // Without this check, aiming would cut off a kick in its first frames.
    if (this.film.isPlaying) return;
    this.thing.animation = 'aims';
    // Strength 50 gives frame 3. Strength 100 would give 6, one past the last frame, so it is
    // limited to 5.
    this.thing.frame = Math.min(FRAMES.aims - 1, Math.floor((strength / 100) * FRAMES.aims));
  }

  kick(): void {
    this.film.play('kicks', { frames: FRAMES.kicks, speed: 24, from: 0 });
  }

  beaten(): void {
    this.film.play('beaten', { frames: 2, speed: 6, loop: true, from: 0 });
    this.flash.start(2, () => {
      // The film loops over the first two frames only. It has to stop before the third is set, or
      // it would replace that frame again.
      this.film.stop();
      this.thing.frame = FRAMES.beaten - 1;
    });
  }

  cheer(): void {
    this.film.play('cheers', { frames: FRAMES.cheers, speed: 4, loop: true, from: 0 });
  }
}
