import { Container, Graphics, Sprite, Texture } from 'pixi.js';
import { addNode, type Node } from '../../../kits/event-sheet/view/nodes.ts';
import type { Pictures } from '../../../kits/event-sheet/view/pictures.ts';
import joints from '../assets/tables/joints.json';
import { FINE, MONSTER } from '../scale.ts';
import { MonsterThing } from '../screens/monster-thing.ts';

// Draws monsters from the pictures of their legs, arms, body and mouth. They roll, squash and stretch like jelly.

/** Where the joint is in the picture of a part, as shares of the picture's size. */
const BODY = { x: 0.5, y: 40 / 72 };
const LIMB = { x: 0.5, y: 7 / 42 };
const DEGREE = Math.PI / 180;
const SIDES = [1, -1] as const;
/** Angles of the limbs in degrees: first the limb on the right of the picture, then the limb on its left. */
const SPREAD = {
  flying: { arms: [132, 132], legs: [40, 40] },
  // The left limbs lie on the ground.
  lying: { arms: [86, 4], legs: [50, 0] },
} as const;
const STARS = 4;

/** Moves the body with the steps: it sinks and widens on each foot, and rolls from one foot to the other. */
function wobble(steps: number) {
  const step = Math.sin(steps * 2 * Math.PI);
  const land = step * step;
  return {
    roll: step * 0.075,
    wide: 1.045 - land * 0.075,
    high: 0.955 + land * 0.085,
    rise: land * 1.3 * MONSTER,
    step,
  };
}
const STILL = { roll: 0, wide: 1, high: 1, rise: 0, step: 0 };

/** Makes the body wobble like jelly after a hit. */
function jelly(squash: number) {
  const swing = squash * Math.cos((1 - squash) * 14);
  return { wide: 1 + 0.34 * swing, high: 1 - 0.3 * swing };
}

class MonsterNode implements Node {
  readonly display = new Container();
  private readonly figure = new Container();
  private readonly trunk = new Container();
  private readonly body = part(BODY);
  private readonly mouth = part(BODY);
  private readonly arms = SIDES.map(() => part(LIMB));
  private readonly legs = SIDES.map(() => part(LIMB));
  private readonly bar = new Graphics();
  private readonly stars = Array.from({ length: STARS }, () => new Sprite({ anchor: 0.5 }));
  private state = -1;
  private drawnHealth = -1;

  constructor(
    private readonly thing: MonsterThing,
    private readonly pictures: Pictures,
  ) {
    const { figure, trunk, display, legs, arms } = this;
    trunk.addChild(this.body, this.mouth);
    figure.addChild(...legs, ...arms, trunk);
    display.addChild(figure, this.bar, ...this.stars);
  }

  update(): void {
    const { thing, figure, trunk, body, mouth, arms, legs } = this;
    const { pose, kind, high, posed } = thing;
    this.dress();
    this.display.scale.set(thing.size * thing.zoom);
    const place = joints[kind]!;
    const { bottom, half, shoulder, hip } = place as typeof place & {
      shoulder: [number, number];
      hip: [number, number];
    };
    const isUpright = pose === 'walking' || pose === 'fighting';
    const walk = isUpright ? wobble(thing.steps) : STILL;
    const standing = isUpright ? place.leg - (hip[1] - bottom) : 0;

    figure.position.set(0, -high);
    figure.rotation = 0;
    figure.scale.set(1);
    if (pose === 'flying') figure.rotation = -0.3 - posed;
    if (pose === 'lying') {
      figure.position.set(half * 0.3, -half * 0.86);
      figure.rotation = -1.4;
    }
    // The middle of a lying monster is at the monster's place.
    figure.pivot.set(0, pose === 'lying' ? -(place.top - bottom) * 0.5 : 0);

    for (let i = 0; i < 2; i++) {
      const side = SIDES[i]!;
      const step = side * walk.step;
      const punches = pose === 'fighting' && side > 0;
      const arm = punches ? 100 + 50 * Math.sin(posed * 16) : 35.5 + step * 14;
      const raised = isUpright ? Math.max(0, step) * 3 * MONSTER : 0;
      const fallen = isUpright ? undefined : SPREAD[pose];
      hang(arms[i]!, side, shoulder[0], standing + shoulder[1] - bottom, fallen?.arms[i] ?? arm);
      hang(legs[i]!, side, hip[0], standing + hip[1] - bottom + raised, fallen?.legs[i] ?? 3.5);
    }

    const soft = isUpright || thing.squash > 0 ? jelly(thing.squash) : STILL;
    const [wide, tall] = pose === 'flying' ? [0.93, 1.1] : [soft.wide, soft.high];
    trunk.position.set(0, -standing - walk.rise);
    trunk.rotation = walk.roll;
    trunk.scale.set(walk.wide * wide, walk.high * tall);
    body.y = mouth.y = bottom;
    this.showBar(place.top - bottom + standing);
    this.circle(half);
  }

  /** Sets the pictures for the monster's pose, if the pose has changed. */
  private dress(): void {
    const { thing, pictures, body, mouth, arms, legs, figure, trunk } = this;
    const { kind, pose, isHurt } = thing;
    const state = pictures.state * 16 + (isHurt ? 8 : 0) + ['walking', 'fighting', 'flying', 'lying'].indexOf(pose);
    if (state === this.state) return;
    this.state = state;
    const frame = (name: string, n: number) => pictures.frames(name)[n] ?? Texture.EMPTY;
    const lies = pose === 'flying' ? 1 : pose === 'lying' ? 2 : 0;
    body.texture = lies ? frame('felled', 2 * kind + lies - 1) : frame('body', kind);
    mouth.texture = frame(isHurt ? 'cry' : 'mouth', kind);
    mouth.visible = lies === 0;
    for (const arm of arms) arm.texture = frame('arm', kind);
    for (const leg of legs) leg.texture = frame('leg', kind);
    for (const star of this.stars) {
      star.texture = frame('levelstar', 1);
      star.visible = pose === 'lying';
    }
    // The fist that punches is in front of the body.
    figure.addChild(trunk);
    if (pose === 'fighting') figure.addChild(arms[0]!);
  }

  private showBar(top: number): void {
    const { thing, bar } = this;
    const { health, maxHealth, showsHealth, pose, high } = thing;
    bar.visible = showsHealth && pose !== 'lying';
    if (!bar.visible) return;
    bar.y = -top - high - 12;
    if (health === this.drawnHealth) return;
    this.drawnHealth = health;
    const full = 0.25 * maxHealth;
    const left = -full / 2;
    const colour = health < 0.25 * maxHealth ? 0xf4513f : health < 0.75 * maxHealth ? 0xffb422 : 0x6fdc3f;
    bar
      .clear()
      .roundRect(left - 2.5, -5, full + 5, 10, 5)
      .fill(0x1a1d42);
    if (health > 0) bar.roundRect(left, -2.5, Math.max(5, 0.25 * health), 5, 2.5).fill(colour);
  }

  /** Moves the stars around the head of a monster that lies on the ground. */
  private circle(half: number): void {
    const { stars, thing } = this;
    if (thing.pose !== 'lying') return;
    for (let i = 0; i < STARS; i++) {
      const angle = thing.posed * 3 + (i / STARS) * 2 * Math.PI;
      const star = stars[i]!;
      star.position.set(-half * 0.7 + Math.cos(angle) * 30, -half * 2 - 4 + Math.sin(angle) * 9);
      star.scale.set(0.13 + 0.03 * Math.sin(angle));
    }
  }
}

function part(anchor: { x: number; y: number }): Sprite {
  const sprite = new Sprite({ anchor });
  sprite.scale.set(1 / FINE);
  return sprite;
}

/** Attaches a limb to a joint, spread by this many degrees. Limbs on the left are mirrored. */
function hang(limb: Sprite, side: 1 | -1, x: number, up: number, spread: number): void {
  limb.position.set(side * x, -up);
  limb.rotation = -spread * side * DEGREE;
  limb.scale.x = side / FINE;
}

addNode(MonsterThing, (thing, pictures) => new MonsterNode(thing, pictures));
