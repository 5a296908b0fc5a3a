import { ScrollGround } from '../../../kits/canvas-studio/race/scroll-ground.ts';
import skies from '../assets/tables/skies.json';
import { roadOf } from '../assets.ts';
import type { MonsterTrucks } from '../world.ts';
import type { TruckElement } from './truck.ts';

/** Pixels ahead of a truck at which its ramp appears, and pixels behind the truck at which the ramp disappears. */
const AHEAD = 400;

/** The dirt road with its ramps. The opponent jumps over ramps, too, but only the player's ramps are visible. */
export class Road extends ScrollGround {
  /** Y of the foot of a ramp. */
  readonly jumpY = 313;
  showUserJump = false;
  showEnemyJump = false;
  userJumpStartX = 0;
  enemyJumpStartX = 0;

  constructor(
    private readonly game: MonsterTrucks,
    readonly background: number,
  ) {
    const { assetLib } = game.studio;
    super(assetLib.getData(roadOf(background)), assetLib.getData(`roadBg${background}`));
  }

  triggerUserJump(truck = this.game.userCar!): void {
    this.showUserJump = true;
    this.userJumpStartX = truck.x + AHEAD + 2 * this.scrollX;
  }

  triggerEnemyJump(truck = this.game.enemyCar!): void {
    this.showEnemyJump = true;
    this.enemyJumpStartX = truck.x + AHEAD + 2 * this.scrollX;
  }

  /** Draws sky above the background picture, `height` pixels high. */
  renderSky(ctx: CanvasRenderingContext2D, height: number): void {
    ctx.fillStyle = skies[this.background]!;
    ctx.fillRect(0, -height, ctx.canvas.width, height);
  }

  /** Draws the player's ramp. Each truck takes off where its own ramp begins. */
  renderJumps(user: TruckElement, enemy: TruckElement): void {
    const { pictures } = this.game;
    const { width, height } = pictures.frame('jump');
    if (this.showUserJump) {
      const x = this.userJumpStartX - 2 * this.scrollX;
      pictures.at('jump', x, this.jumpY - height);
      this.showUserJump = this.meets(user, x, width);
    }
    if (this.showEnemyJump) this.showEnemyJump = this.meets(enemy, this.enemyJumpStartX - 2 * this.scrollX, width);
  }

  /** Lets a truck jump that has reached its ramp. Returns whether the ramp is still on the road. */
  private meets(truck: TruckElement, x: number, width: number): boolean {
    if (truck.jumpState === 0 && x <= truck.x) truck.jump();
    return x + width >= truck.x - AHEAD;
  }
}
