import { screenOpened } from '../../../platform/pointers.ts';
import type { Main } from '../root/Main.ts';
import { getXRad, getYRad } from '../rules/maths.ts';
import { BlitParticle, Particle } from '../sprites/BlitParticle.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';
import { titleLine } from '../sprites/title-line.ts';

/** Frames until the result is reported to the host, and the button to go on appears. */
const REPORT_AFTER = 120;
const FACE_SCALE = 3;
/** Digits of the result: their scale, and the pixels between them. */
const DIGIT = { scale: 2, step: 44 };
/** Frames between two bursts around the winner's face, and their distance from its middle in pixels. */
const BURST_EVERY = 9;
const BURST_REACH = 96;

/** The end of a match: the result, the two faces, and after a while the button to go on. */
export class Ending {
  private reportTimer = REPORT_AFTER;
  private isReported = false;
  private readonly faces: readonly TO_Object[];
  private readonly contBut: TO_Object;
  private readonly result: 'success' | 'draw' | 'dead';

  constructor(
    private readonly main: Main,
    private readonly level: number,
  ) {
    const { displayWorld: world, myLeague } = main;
    const [left, right] = [main.scoreOf(0), main.scoreOf(1)];
    this.result = right > left ? 'success' : right === left ? 'draw' : 'dead';
    world.add(new TO_Object(400, 220, 100, 63, getBase('blackLoz'), 0, 6000, 2, 2));
    const winner = this.result === 'success' ? 0 : 1;
    const text = this.result === 'draw' ? 'HONOURS EVEN !' : `${myLeague.getTeamName(winner)} WIN !`;
    titleLine(world, text, 400, 190, 290, 9000);
    for (const [x, score] of [
      [290, left],
      [510, right],
    ] as const)
      [...String(score)].forEach((digit, i, { length }) => {
        const at = x + DIGIT.step * (i - (length - 1) / 2);
        const frame = getBase('guiNumsBig') + Number(digit);
        world.add(new TO_Object(at, 262, 18, 18, frame, 0, 9000, DIGIT.scale, DIGIT.scale));
      });
    this.faces = [130, 670].map((x, player) => {
      const isHappy = main.scoreOf(player) > main.scoreOf(1 - player);
      const frame = getBase(isHappy ? 'teamBodySheet' : 'teamBodySheetSad') + main.clubOf(player);
      return world.add(new TO_Object(x, 100, 25, 25, frame, 0, 9000, 0, 0));
    });
    this.contBut = world.add(new TO_Object(400, 260, 48, 48, getBase('titleStartButCont'), 0, 7000));
    this.contBut.ACTIVE = false;
  }

  update(): void {
    this.faces.forEach((face, player) => {
      const target = player === 0 ? -FACE_SCALE : FACE_SCALE;
      face.scale(face.myScaleX + (target - face.myScaleX) / 5);
    });
    if (--this.reportTimer === 0) this.report();
    if (this.reportTimer > 0 && this.reportTimer % BURST_EVERY === 0) this.celebrate();
  }

  private celebrate(): void {
    if (this.result === 'draw') return;
    const { displayWorld: world, random } = this.main;
    const { x, y } = this.faces[this.result === 'success' ? 1 : 0]!.position;
    const angle = 2 * Math.PI * random();
    const at = [x + BURST_REACH * getXRad(angle), y + BURST_REACH * getYRad(angle)] as const;
    const burst = new BlitParticle(world, Particle.explode, ...at, { headerPower: 0, forceBallTimer: 0 });
    burst.scale(1.3);
    world.add(burst);
  }

  /** Reports the result to the host, but only once: after `REPORT_AFTER` frames, or earlier if the player leaves. */
  report(): void {
    if (this.isReported) return;
    this.isReported = this.contBut.ACTIVE = true;
    const { sdk } = this.main;
    // The button to go on has just appeared. A press that began earlier doesn't count for it.
    screenOpened();
    const levelName = `Level${this.level}`;
    if (this.result === 'success') void sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
    else void sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: this.result });
  }

  /** Whether the button to go on has been pressed. */
  isContinued(): boolean {
    return this.contBut.ACTIVE && this.main.press.hits(this.contBut, 100);
  }
}
