import { ScrollGround } from '../../../kits/canvas-studio/race/scroll-ground.ts';
import skies from '../assets/tables/skies.json';
import { roadOf } from '../assets.ts';
import type { MonsterTrucks } from '../world.ts';
import type { TruckElement } from './truck.ts';

/** A ramp appears so far ahead of its truck, and is gone so far behind it. */
const AHEAD = 400;

/** The dirt road with its ramps. The opponent jumps over ramps too, but only the player's are seen. */
export class Road extends ScrollGround {
  /** The ramp's foot. */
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

  /** Fills this many pixels above the usual picture. */
  renderSky(ctx: CanvasRenderingContext2D, height: number): void {
    ctx.fillStyle = skies[this.background]!;
    ctx.fillRect(0, -height, ctx.canvas.width, height);
  }

  /** Draws the player's ramp, and lets both trucks take off where theirs begin. */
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

  /** Tells whether the ramp is still there. */
  private meets(truck: TruckElement, x: number, width: number): boolean {
    if (truck.jumpState === 0 && x <= truck.x) truck.jump();
    return x + width >= truck.x - AHEAD;
  }
}
