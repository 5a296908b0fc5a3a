import { Animation } from '../../../kits/event-sheet/behaviours/animation.ts';
import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Side } from '../rules/globals.ts';
import type { World } from '../world.ts';

const CORNER_BURSTS = ['paqua', 'pblue', 'pgreen', 'pmagenta'] as const;
type BurstName = (typeof CORNER_BURSTS)[number] | 'pplayer' | 'pcpu';

const BURST = {
  count: 30,
  speed: 150,
  speedSpread: 150,
  // The pictures are mostly glow: what is seen of a spark is a third of this.
  size: 15,
  sizeSpread: 45,
  acceleration: -150,
  accelerationSpread: 800,
  life: 0.6,
};

/** The table as it lies there: goals, scores and the light in its corners. */
export class TablePicture {
  private readonly back: Layer;
  private readonly glows: Thing[];
  private readonly wickets: Record<Side, Thing>;
  private readonly counts: Record<Side, FontText>;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
  ) {
    const back = screen.layer('Background');
    const light = screen.layer('Glow');
    this.back = back;
    back.picture('background', 360, 640, 720, 1280);
    back.picture('hockey', 360, 640, 666, 1033);
    this.wickets = {
      cpu: back.picture('wicket', 360, 124, 268, 8),
      player: back.picture('wicket', 357, 1157, 268, 8),
    };
    const count = (y: number) => back.add(new FontText('goalcount', 360, y, { opacity: 30 }));
    this.counts = { cpu: count(561), player: count(720) };
    const glow = (frame: number, x: number, y: number) =>
      light.picture('iglow', x, y, 310, 626, { frame, opacity: 0, additive: true });
    this.glows = [glow(0, 115, 377), glow(1, 594, 379), glow(2, 124, 908), glow(3, 603, 917)];
    light.picture('glow', 360, 640, 793, 1159, { additive: true });
    this.update();
  }

  /** Each half shows the score of the side that plays there. */
  update(): void {
    const { globals } = this.world;
    this.counts.cpu.text = String(globals.GoalPlayer);
    this.counts.player.text = String(globals.GoalCPU);
  }

  /** A corner lights up and throws sparks. */
  flash(frame: number, x: number, y: number): void {
    const glow = this.glows[frame]!;
    fade(this.screen, glow, 0.25, { to: 100, done: () => fade(this.screen, glow, 0.25) });
    this.burst(CORNER_BURSTS[frame]!, x, y);
  }

  burst(name: BurstName, x: number, y: number): void {
    const { globals, random } = this.world;
    if (globals.sParticle !== 'on') return;
    const burst = this.back.add(new Burst(name, x, y, BURST, random));
    burst.additive = true;
  }

  /** The line of a goal blinks until the point is over. */
  blink(side: Side): void {
    const wicket = this.wickets[side];
    wicket.does(new Animation(wicket)).play('', { frames: 2, speed: 10, loop: true });
  }
}
