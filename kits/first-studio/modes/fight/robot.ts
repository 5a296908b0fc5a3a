/*
 * Holds the state of one fighter and turns buttons, keys or random choices into attacks and
 * shields. Each of these inputs ends in `act`, which starts an animation; its end triggers
 * `strike`, which hurts the enemy and plays the way back, and `resetActing` returns the robot to
 * rest. The two robots depend on each other: an action can block both, and a hit interrupts the
 * other's action. `init` must run before each round, after `enemy` is set.
 */
import { quad } from '../../../../platform/ease.ts';
import type { Desk } from '../../levels/desk.ts';
import { BASE } from '../../levels/desk-layout.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';
import { flashQuake, shakeScreen } from '../quake.ts';
import type { WeaponRecord } from './fighting-data.ts';

const SLIDE = { way: 700, time: 0.4 };
/**
 * Milliseconds, like `reloadTime`, whereas the weapons' `reload` is in seconds.
 */
const FIRST_RELOAD = 500;
/** Milliseconds that the computer waits before it acts. */
const THOUGHT = { least: 500, most: 2000 };
/**
 * The computer chooses among the first four weapons at most.
 */
const ACTIONS = 4;

/** One of the two fighters. */
export class Robot {
  enemy!: Robot;
  lifes = 100;
  numWins = 0;
  /**
   * Set during an action that blocks acting, and after death. It stops the enemy as well, because
   * `canAct` looks at both robots.
   */
  isActing = false;
  isShielded = false;
  isDead = false;
  private initLifes = 100;
  private reloadTime = 0;
  private initReloadTime = 0;
  /**
   * The weapon in use, or null at rest. Its `deffence` softens hits for as long as it is set.
   */
  private curWeapon: WeaponRecord | null = null;
  private nextActTime = 0;
  private destroied = false;
  private readonly btns: readonly MovieClipExt[];
  private readonly lifeBar: MovieClipExt;
  private readonly actBar: MovieClipExt | null;
  /**
   * The bar's scale in the layout, which stands for a finished reload.
   */
  private readonly fullActBar: number;

  constructor(
    private readonly desk: Desk,
    readonly robot: MovieClipExt,
    private readonly weapons: readonly WeaponRecord[],
    readonly robotIndex: 0 | 1,
    readonly isBot: boolean,
  ) {
    const isTwo = desk.main.campaign.isTwoPlayersFightMode;
    const number = robotIndex + 1;
    this.lifeBar = desk.getElementByName(`progressLifes${number}`)!;
    this.lifeBar.scaleX = 1;
    // In a fight against the computer, only the player has buttons, and those are named after
    // "robot1".
    this.btns = isBot ? [] : this.findButtons(isTwo ? `robot${number}` : 'robot1', isTwo ? '2PBtns' : '1PBtns');
    this.actBar = isBot
      ? null
      : desk.getElementByNameInLayer(
          isTwo ? `actProgress${number}` : 'actProgress1',
          isTwo ? 'Progresses2P' : 'Progresses1P',
        );
    this.fullActBar = this.actBar?.scaleX ?? 1;
    for (const element of [...this.btns, this.actBar]) if (element) element.visible = true;
  }

  get canAct(): boolean {
    // A shielded robot has to wait for its shield to end, even if the shield's action doesn't
    // block acting.
    return this.reloadTime <= 0 && !this.isActing && !this.enemy.isActing && !this.isShielded;
  }

  /** Starts a round. The robot moves in from its side of the screen. */
  init(lives: number): void {
    const { robot, desk } = this;
    const { x } = robot;
    // Starts 700 outside its place, on the side where it stands, and slides back to the `x` read
    // above.
    robot.x += x < BASE.width / 2 ? -SLIDE.way : SLIDE.way;
    desk.tweens.to(robot, { x }, SLIDE.time, { ease: quad.out });
    this.isDead = false;
    // Works only after `isDead` is cleared, since it does nothing for a dead robot. It may also
    // start a weapon's reload, which the next line replaces.
    this.resetActing();
    this.reload(FIRST_RELOAD);
    this.think();
    this.initLifes = lives;
    this.lifes = lives;
    this.showLifes();
    this.showReload();
  }

  /** Starts the action whose button is under the pointer. */
  mDown(): void {
    const index = this.btns.findIndex((button) => button.visible && this.desk.hitsMouse(button));
    if (index >= 0) this.act(index + 1);
  }

  /** `keys`: all names of the pressed key, as `keyNames` returns them. */
  onKeyboard(keys: readonly string[]): void {
    if (this.isBot || !this.canAct) return;
    // Level data may give a letter or a key code. For the A key, `keys` holds "a" and "65", and
    // either one matches.
    const index = this.weapons.findIndex(({ key }) => key !== undefined && keys.includes(key.toLowerCase()));
    if (index >= 0) this.act(index + 1);
  }

  update(milliseconds: number): void {
    this.reloadTime = Math.max(0, this.reloadTime - milliseconds);
    this.showReload();
    if (!this.isBot || !this.canAct) return;
    // The waiting time runs only while the robot could act, so it is added to the reload instead
    // of overlapping it.
    this.nextActTime -= milliseconds;
    if (this.nextActTime > 0) return;
    this.think();
    // With 3 weapons and a random value of 0.6, this is 1 + floor(1.8), so action 2.
    this.act(1 + Math.floor(this.desk.main.random() * Math.min(ACTIONS, this.weapons.length)));
  }

  act(number: number): void {
    const weapon = this.weapons[number - 1];
    if (!weapon || !this.canAct) return;
    const { robot, enemy, desk } = this;
    this.curWeapon = weapon;
    this.isActing = weapon.blockActing;
    this.isShielded = weapon.deffence !== 0;
    if (!weapon.reloadAfterAnim) this.reload(1000 * weapon.reload);
    const { parent } = robot;
    // Later children are drawn on top, so the swap puts the acting robot in front.
    if (parent && parent.getChildIndex(robot) < parent.getChildIndex(enemy.robot))
      parent.swapChildren(robot, enemy.robot);
    for (const sound of weapon.sound ?? []) desk.playSoundData(sound);
    // If the robot lacks this animation, there is no end to wait for. The action is then over at
    // once, without a strike.
    if (
      !robot.playLabel(
        `attack${number}`,
        this.while(() => this.strike(weapon, number)),
      )
    )
      this.resetActing();
  }

  animateWin(danced: () => void): void {
    const { robot, desk, isBot } = this;
    robot.playLabel('idlle1');
    desk.tweens.after(3, () => {
      robot.playLabel('winner1', () => {
        robot.playLabel('winner2');
        danced();
      });
      if (!isBot) desk.tweens.after(1, () => desk.main.playSpriteSound('RobotOhYeah'));
    });
  }

  destroy(): void {
    this.destroied = true;
  }

  /** Hits the enemy after the first half of an attack, then plays the second half. */
  private strike(weapon: WeaponRecord, number: number): void {
    // A shield doesn't hit the enemy.
    if (weapon.attack) this.enemy.recieveDammage(weapon.attack, number);
    // A missing second half ends the action immediately, otherwise the robot would remain in it.
    const back = `attack${number}revers`;
    if (
      !this.robot.playLabel(
        back,
        this.while(() => this.resetActing()),
      )
    )
      this.resetActing();
  }

  private recieveDammage(attack: number, number: number): void {
    const { robot, desk } = this;
    // With 100 lives, an attack of 20 against a `deffence` of 15 leaves 95. The result doesn't go
    // below 0.
    this.lifes = Math.max(0, this.lifes - attack + (this.curWeapon?.deffence ?? 0));
    // A shielded robot takes the loss without the hit animation, so its shield action runs on to
    // its own end.
    if (!this.isShielded && !this.isDead)
      robot.playLabel(
        `dammage${number}`,
        this.while(() => this.afterHit()),
      );
    shakeScreen(desk);
    flashQuake(desk);
    this.showLifes();
  }

  /**
   * Called when the animation of a hit has ended. A robot without lives falls down. For any other robot, the hit only
   * ends its current action.
   */
  private afterHit(): void {
    const { robot, desk } = this;
    if (this.lifes > 0) {
      this.resetActing();
      return;
    }
    // From here on `resetActing` does nothing, so a late callback can't replace the fall with the
    // resting animation. The fight's `update` also reads this flag to end the round, which
    // therefore happens after the hit animation.
    this.isDead = true;
    this.isActing = true;
    desk.main.playSpriteSound('BreakRobot');
    robot.playLabel('dead');
  }

  private resetActing(): void {
    if (this.isDead) return;
    // Has to read the weapon before it is cleared below. This is where a reload that counts from
    // the end of the action begins.
    if (this.curWeapon?.reloadAfterAnim) this.reload(1000 * this.curWeapon.reload);
    this.isShielded = false;
    this.isActing = false;
    this.curWeapon = null;
    this.robot.playLabel('idlle1');
  }

  private reload(time: number): void {
    this.reloadTime = time;
    this.initReloadTime = time;
  }

  private think(): void {
    // A random value of 0.5 gives 500 + 0.5 * 1500 = 1250 milliseconds.
    this.nextActTime = THOUGHT.least + this.desk.main.random() * (THOUGHT.most - THOUGHT.least);
  }

  private showLifes(): void {
    const { lifeBar, desk, lifes, initLifes } = this;
    desk.tweens.to(lifeBar, { scaleX: Math.max(0.0001, lifes / initLifes) }, 0.2, { ease: quad.out });
  }

  private showReload(): void {
    const { actBar, reloadTime, initReloadTime, fullActBar } = this;
    // With 500 of 2000 milliseconds left, the bar stands at 0.75 of its full scale. A finished
    // reload is handled apart, which also avoids dividing by a reload time of 0.
    if (actBar) actBar.scaleX = fullActBar * (reloadTime > 0 ? Math.max(0.0001, 1 - reloadTime / initReloadTime) : 1);
  }

  private findButtons(name: string, folder: string): MovieClipExt[] {
    const found: MovieClipExt[] = [];
    // Buttons are numbered from 1 without gaps; the first missing number ends the search. Their
    // order must match the weapons, because `mDown` uses the index as the action.
    for (;;) {
      const button = this.desk.getElementByNameInFolder(`${name}_btn${found.length + 1}`, folder);
      if (!button) return found;
      found.push(button);
    }
  }

  /** Wraps the callback of an animation, so that it does nothing after the end of the fight. */
  private readonly while = (then: () => void) => () => {
    // Tested when the animation ends, not when it starts, so callbacks that are still pending at
    // `destroy` are covered too.
    if (!this.destroied) then();
  };
}
