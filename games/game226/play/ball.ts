import { Container, Sprite } from 'pixi.js';
import type { Random } from '../../../platform/random.ts';
import type { Pictures } from '../engine/pictures.ts';
import type { PictureName } from '../picture-list.ts';
import { poseOf, roll, type Turn } from '../rules/rolling.ts';

/** A ball that rolls visibly: its colours and number turn, but the light on it stays in place. */
export class Ball extends Container {
  ballRotation: Turn = [1, 0, 0, 0];
  /** The table's rotation on the screen, in radians. */
  tableTurn = 0;
  private readonly paint: Sprite;
  private readonly stripes: readonly Sprite['texture'][] | null;
  private readonly spotHolder = new Container();
  private readonly spot: Sprite | null;
  private readonly shade: Sprite;

  constructor(
    pictures: Pictures,
    id: number,
    readonly circRad: number,
    random: Random,
  ) {
    super();
    this.stripes = id > 8 ? pictures.frames(`ballSpriteSheet${id}` as PictureName) : null;
    const across = (texture: Sprite['texture'], size: number) => {
      const made = new Sprite({ texture, anchor: 0.5 });
      made.scale.set(size / texture.width);
      return made;
    };
    this.paint = across(this.stripes?.[20] ?? pictures.get('solidsSpriteSheet', id), 2 * circRad);
    this.shade = across(pictures.get('shade'), 2.1 * circRad);
    // The cue ball has no number.
    this.spot = id ? across(pictures.get('spotSpriteSheet', id), circRad) : null;
    if (this.spot) this.spotHolder.addChild(this.spot);
    this.addChild(this.paint, this.spotHolder, this.shade);
    const any = () => 10 * random() - 5;
    this.updateRotation(any(), any(), any());
    this.renderBall();
  }

  /** Rolls the ball by this many pixels, and turns it by its side spin. */
  updateRotation(vx: number, vy: number, spin: number): void {
    const next = roll(this.ballRotation, vx, vy, spin, this.circRad);
    if (next === this.ballRotation) return;
    this.ballRotation = next;
    this.renderBall();
  }

  renderBall(): void {
    const pose = poseOf(this.ballRotation);
    if (!pose) return;
    this.rotation = pose.turn;
    this.shade.rotation = -pose.turn - this.tableTurn;
    if (this.stripes) this.paint.texture = this.stripes[pose.frame]!;
    const { spot, spotHolder, circRad } = this;
    if (!spot) return;
    const { x, y } = pose.spot;
    const far = Math.hypot(x, y);
    const aslant = pose.towards + Math.PI / 2;
    spotHolder.position.set(x * circRad, y * circRad);
    spotHolder.rotation = aslant;
    // Near the ball's edge the number also gets narrower. Otherwise it would reach over the edge.
    spotHolder.scale.set(Math.min(1, 2 * Math.sqrt(Math.max(0, 1 - far * far))), pose.flat);
    spot.rotation = -aslant;
    spot.alpha = Math.min(1, pose.flat + 0.2);
  }
}
