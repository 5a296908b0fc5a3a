/*
 * Turns the state of a match into pictures and sounds, without changing the rules' state itself.
 * `step` runs for every tick and brings the views of monsters, goal slime, car, ball and
 * footballer up to date, then sorts the shared layer on which most of them stand. `show` handles
 * single happenings, each with its own sounds and effects, and ignores kinds that it doesn't list.
 * `end` sets a flag that `step` reads from then on, so the ball, the aim and the footsteps stop
 * while the slime and the car are still stepped.
 */
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Happening, Match, Result } from '../rules/match.ts';
import type { Monster } from '../rules/monster.ts';
import { PLAYER } from '../rules/pitch.ts';
import { muteMusic, type World } from '../world.ts';
import { BallView } from './ball.ts';
import { CarView } from './car.ts';
import { Crowd } from './crowd.ts';
import { Effects } from './effects.ts';
import { GoalSlime } from './goal-slime.ts';
import { depth_sorting } from './standing.ts';
import { Striker } from './striker.ts';

/** Shows the match and plays its sounds. */
export class Pitch {
  /** The layer on the grass, on which the aim is drawn. */
  readonly marks: Layer;
  private readonly enemies: Layer;
  private readonly crowd: Crowd;
  private readonly ball: BallView;
  private readonly striker: Striker;
  private readonly effects: Effects;
  private readonly slime: GoalSlime;
  private readonly car: CarView;
  private isOver = false;
  /**
   * The step heard last, or -1 while no monster walks on the pitch.
   */
  private lastStep = -1;

  constructor(
    private readonly world: World,
    screen: GameScreen,
    private readonly match: Match,
  ) {
    this.slime = new GoalSlime(screen, match, screen.layer('goal'));
    const shadows = screen.layer('enemy shadow');
    this.marks = screen.layer('marks');
    this.enemies = screen.layer('enemies');
    // Dust rises where a monster comes out of the ground.
    this.crowd = new Crowd(match, this.enemies, shadows, (monster) => this.effects.film('dust', monster));
    this.striker = new Striker(this.enemies, shadows);
    this.ball = new BallView(screen, match, this.enemies, shadows);
    this.car = new CarView(match, this.enemies, shadows);
    // The crowd's callback above reads `effects` only when it is called, so no monster may raise
    // dust before this line has run.
    this.effects = new Effects(screen, screen.layer('ball, shadow'), screen.layer('hud_ashvorn'), world.random);
  }

  step(seconds: number): void {
    const { match, world, isOver } = this;
    const { shift, shiftLimit, shotStrength, playerDead } = match.globals;
    // After the end the monsters are still aligned, but with 0 seconds, so no time passes for
    // them.
    this.crowd.alignEnemy(isOver ? 0 : seconds);
    this.slime.step();
    this.car.step();
    // Skipping the ball after the end leaves it where `end` laid it.
    if (playerDead === 'no' && !isOver) {
      this.ball.step();
      this.striker.aim(shotStrength);
    }
    // Sorting comes after the views have moved, and only on ticks where `shift` is a multiple of
    // `shiftLimit`.
    if (shift % shiftLimit === 0) depth_sorting(this.enemies);
    if (!isOver) this.soundSteps();
    // The next punch waits until the sound tagged 'punch' is over, so sound and flash keep one
    // rhythm. No punch starts while `seconds` is 0.
    if (playerDead === 'yes' && !isOver && seconds > 0 && !world.sound.isPlaying('punch')) {
      world.sound.play('punch-6', { tag: 'punch' });
      // With random values from 0 to 1, the flash lands up to 30 units to either side of the
      // footballer, and 50 to 110 units above his feet.
      this.effects.hit({ x: PLAYER.x - 30 + 60 * world.random(), y: PLAYER.y - 110 + 60 * world.random() }, 0.45);
    }
  }

  /** Plays the steps of the nearest monster only, one at a time. */
  private soundSteps(): void {
    const { crowd, world, match } = this;
    let nearest: Monster | undefined;
    for (const monster of match.monsters)
      if (monster.enemyState === 'on_the_pitch' && !(nearest && nearest.y > monster.y)) nearest = monster;
    // `steps` holds half the number of steps, so doubling it counts whole ones: 1.6 gives 3, and
    // the next sound is due when `steps` reaches 2.
    const step = nearest ? Math.floor(2 * (crowd.of(nearest)?.steps ?? 0)) : -1;
    if (step === this.lastStep) return;
    // Stored even if the last footstep still sounds, so a step that comes too early is dropped and
    // not played late.
    this.lastStep = step;
    if (nearest && !world.sound.isPlaying('monster_walk'))
      world.sound.play('monster_footsteps_v2', { volume: -10, tag: 'monster_walk' });
  }

  /** Call it when the level has ended: the monsters stop, and the ball lies at the footballer's feet. */
  end(result: Result): void {
    this.isOver = true;
    // If the player is beaten, the ball stays as it is, because the 'fight' case hides it.
    if (this.match.globals.playerDead === 'no') this.ball.lie();
    if (result === 'win') this.striker.cheer();
  }

  show(happening: Happening): void {
    const { effects, crowd, striker, world } = this;
    const { sound } = world;
    switch (happening.what) {
      case 'kick': {
        const { hard } = happening;
        // A strength of 100 sounds hard, 50 to 99 medium, and less than 50 soft.
        sound.play(hard >= 100 ? 'kickHard' : hard >= 50 ? 'kick' : 'kickSoft');
        striker.kick();
        break;
      }
      case 'hurt':
      case 'knockout': {
        const thing = crowd.of(happening.monster);
        // Both values belong together: `live` clears `isHurt` as soon as `squash` is below 0.45,
        // about 0.3 seconds after this hit.
        if (thing) Object.assign(thing, { squash: 1, isHurt: true });
        effects.hit(happening);
        sound.play('punching-light-armour');
        if (happening.what === 'knockout') sound.play('hurt4', { volume: -10 });
        else {
          sound.play('hurt_99');
          effects.rebound(happening);
        }
        break;
      }
      case 'crash':
        effects.hit(happening, 0.4);
        break;
      case 'landed':
        effects.film('dust', happening);
        sound.play('hit-mic06');
        break;
      case 'finished':
        effects.burst(happening.monster);
        sound.play('church-bell');
        break;
      case 'points':
        effects.score(happening.points, happening);
        break;
      case 'goal':
        sound.play('net');
        // A second goal during the cheering plays the net, but doesn't start another cheer.
        if (!sound.isPlaying('crowd')) sound.play('goal', { volume: -4, tag: 'crowd' });
        effects.hit(happening, 0.9);
        break;
      case 'saved':
        this.slime.saves();
        sound.play('catch');
        break;
      case 'post':
        sound.play('post');
        effects.rebound(happening);
        break;
      case 'car':
        effects.explode(happening);
        sound.play('explosion');
        break;
      case 'fight':
        muteMusic(world);
        effects.shake(8);
        this.ball.hide();
        striker.beaten();
    }
  }
}
