import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { contains } from '../../../kits/event-sheet/geometry/overlap.ts';
import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import keeperMoves from '../assets/tables/keeper-moves.json';
import strikerMoves from '../assets/tables/striker-moves.json';
import { LINE, RUN, SPOT } from '../pitch.ts';
import type { Puppet } from '../puppet/data.ts';
import { PuppetThing } from '../puppet/puppet-thing.ts';
import { KITS } from '../rules/kits.ts';
import type { World } from '../world.ts';
import { ZONES } from '../zones.ts';
import { MoveTo } from './move-to.ts';
import { Ball, DiveZone } from './things.ts';

const GOAL = { x: 427, y: 100, width: 480, height: 200 };
/** Size of the ball on the penalty spot. */
const BALL_SIZE = 32;
/** Size of the ball at the goal. Its physical body always has this size. */
const FAR_SIZE = 21;
const GROUND = 186;
const GLOVES = ['keeper_goalkeeper_layer_4_000', 'keeper_goalkeeper_layer_4_000_2'];

/** A dive of the player's keeper. */
interface Dive {
  at: Point;
  zone: DiveZone;
  /** Seconds since the dive began. */
  since: number;
  /** Whether the player tapped before the kick. A dive to a side is then too early. */
  isEarly: boolean;
  /** Whether the keeper waited without a tap, and now catches a ball that comes straight at him. */
  hasWaited?: boolean;
}

/** The objects of a match, and the state that its rules share. */
export class Play {
  readonly zonesLayer: Layer;
  readonly players: Layer;
  readonly collisionlayer: Layer;
  readonly goalSprite: Thing;
  readonly zones: readonly DiveZone[];
  readonly keeper: PuppetThing;
  readonly keeperMove: MoveTo;
  /** Whether `keeper_goalkeeper_box_000` deflects the ball. */
  boxCollides = false;
  readonly striker: PuppetThing;
  readonly strikerMove: MoveTo;
  readonly ball: Ball;
  readonly body: Body;
  readonly ballImage: Thing;
  /** Rotation of the ball in degrees per second. */
  spin = 0;
  readonly ballShadow: Thing;
  readonly adjustGauge: Thing;
  readonly adjustMarker: Thing;
  readonly sine: Sine;
  /** These objects exist for one penalty only. */
  shotPoint: Thing | undefined;
  kickBurst: Thing | undefined;
  saveMark: Thing | undefined;
  targetMarkers: Thing[] = [];
  dive: Dive | undefined;
  /** Whether the keeper holds the ball. */
  isHeld = false;
  /** Whether the ball has reached its aim. */
  hasLanded = false;

  constructor(
    readonly world: World,
    readonly screen: GameScreen,
  ) {
    this.zonesLayer = screen.layer('goal');
    this.goalSprite = this.zonesLayer.picture('goalSprite', GOAL.x, GOAL.y, GOAL.width, GOAL.height, {
      picture: 'kale',
    });
    this.zones = ZONES.map((zone) => this.zonesLayer.add(new DiveZone(zone)));
    const players = screen.layer('players');
    this.players = players;
    this.collisionlayer = screen.layer('collisionlayer');
    const shade = (on: PuppetThing, width: number, aside = () => 0) => {
      const shadow = players.picture('shadowball', on.x, on.y, width, width * 0.2, { opacity: 80 });
      shadow.follows(() => shadow.place(on.x + aside(), on.y + 2));
    };
    this.ballShadow = players.picture('shadowball', SPOT.x, SPOT.y, 46, 19);
    this.keeper = new PuppetThing('keeper', keeperMoves as unknown as Puppet, 'idle', LINE.x, LINE.y);
    this.striker = new PuppetThing('striker', strikerMoves as unknown as Puppet, 'wait', ...RUN.from);
    shade(this.keeper, 74);
    // The striker is drawn beside his position, so that his foot meets the ball. His shadow has to be there, too.
    shade(this.striker, 92, () => (this.striker.player.isPlaying('kick') ? -14 : -38));
    players.add(this.keeper);
    this.ballImage = players.picture('ballImage', SPOT.x, SPOT.y, BALL_SIZE, BALL_SIZE, { picture: 'ball' });
    players.add(this.striker);
    this.keeperMove = this.keeper.does(new MoveTo(this.keeper));
    this.strikerMove = this.striker.does(new MoveTo(this.striker));

    const outline = { radius: 0.5 };
    this.ball = players.add(
      new Ball('ball', SPOT.x, SPOT.y, { width: FAR_SIZE, height: FAR_SIZE, outline, visible: false }),
    );
    const physics = screen.does(new Physics(10));
    this.body = physics.add(this.ball, { elasticity: 0.55, enabled: false, linearDamping: 0.2 });
    const floor = new Thing('floor', LINE.x, GROUND + 20, { width: 4000, height: 40, visible: false });
    physics.add(this.collisionlayer.add(floor), { immovable: true });
    this.ballImage.does({ step: (seconds) => this.roll(seconds), follow: () => this.showBall() });

    const gauge = screen.layer('gauge');
    this.adjustGauge = gauge.picture('adjustGauge', 427, 432, 364, 96, { picture: 'adjust' });
    this.adjustMarker = gauge.picture('adjustMarker', 427, 436, 38, 38, { picture: 'ball' });
    this.sine = this.adjustMarker.does(new Sine(this.adjustMarker, 'x', { period: 1, magnitude: 150 }));
  }

  /** Whether the player's team shoots: the teams take turns, so the number of the penalty decides. */
  get isOurs(): boolean {
    return this.world.globals.penalty % 2 === 0;
  }

  /** The point between the keeper's gloves. */
  get hands(): Point {
    const [a, b] = GLOVES.map((glove) => this.keeper.middleOf(glove, 22, 16)) as [Point, Point];
    return { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
  }

  /** The zone in which a point lies. */
  zoneAt(point: Point | undefined): DiveZone | undefined {
    return point && this.zones.find((zone) => contains(zone, point));
  }

  /** Gives the striker the clothes of a team. */
  strikerView(team: number): void {
    this.striker.dress(KITS[team] ?? []);
  }

  /** Moves everything back to its place for the next penalty. */
  reset(): void {
    const { world, screen, keeper, striker, ball, body, players, ballImage, ballShadow } = this;
    Object.assign(world.globals, { state: 0, touch: 0, goal: 0, jump: -1, playerState: 0, save: -1 });
    for (const thing of [this.shotPoint, this.saveMark, this.kickBurst, ...this.targetMarkers]) thing?.remove();
    this.shotPoint = this.saveMark = this.kickBurst = this.dive = undefined;
    this.targetMarkers = [];
    for (const zone of this.zones) zone.leave(0);
    screen.time.stop(keeper);
    keeper.without = '';
    keeper.lift = 0;
    this.hasLanded = this.isHeld = this.boxCollides = false;
    for (const move of [this.keeperMove, this.strikerMove]) move.stop();
    keeper.place(LINE.x, LINE.y);
    keeper.dress([]);
    Object.assign(keeper.player, { mirrored: false, speed: 1 });
    keeper.player.play('idle');
    striker.place(...RUN.from);
    striker.player.speed = 1;
    striker.player.play('wait');
    body.enabled = false;
    body.setVelocity(0);
    body.setSpin(0);
    ball.place(SPOT.x, SPOT.y - 12);
    Object.assign(ball, { flightProgress: 0, parry: false, noGoalReaction: false });
    this.spin = 0;
    for (const thing of [ballImage, ballShadow]) Object.assign(thing, { visible: true, opacity: 100 });
    for (const thing of [keeper, ballImage, striker]) players.toTop(thing);
    this.showBall();
    ballImage.place(ballImage.x, ballImage.y);
  }

  private roll(seconds: number): void {
    const { ballImage } = this;
    ballImage.frame = (((ballImage.frame + (this.spin / 30) * seconds) % 12) + 12) % 12;
  }

  /** Moves the ball's picture to the ball. The closer to the goal, the smaller the picture. */
  private showBall(): void {
    const { ball, ballImage, ballShadow } = this;
    if (this.isHeld) {
      const { x, y } = this.hands;
      ball.place(x, y);
    }
    const size = BALL_SIZE + (FAR_SIZE - BALL_SIZE) * ball.flightProgress;
    ballImage.x = ball.x;
    ballImage.y = ball.y;
    ballImage.width = ballImage.height = size;
    const ground = SPOT.y + (GROUND - SPOT.y) * ball.flightProgress;
    ballShadow.place(ball.x, ground + 1);
    ballShadow.width = size * 1.45;
    ballShadow.height = size * 0.55;
  }
}
