import { torwart } from '../rules/goalkeeper.ts';
import { spiel } from '../rules/state.ts';

// Displays are rarely in step with the game: between two updates all that glides is shown on its way.

const NAMES = ['position', 'cameraHeight', 'viewXAdd', 'ballXPos', 'ballYPos', 'torwartY', 'torwartWinkel'] as const;

/** Longer ways are jumps: a new ball lies at its place at once. */
const LONGEST = { position: 800, ballXPos: 2, ballYPos: 2, z: 500 };

export class Between {
  private readonly before: number[] = NAMES.map(() => 0);
  private z = 0;
  private torwartX = 0;

  /** Remembers where all is before an update. */
  keep(): void {
    NAMES.forEach((name, i) => {
      this.before[i] = spiel[name];
    });
    this.z = spiel.cars[0]?.z ?? 0;
    this.torwartX = torwart.zeiger?.xPosition ?? 0;
  }

  /** Draws with all things at `part` of their way from there. */
  show(part: number, draw: () => void): void {
    const now = NAMES.map((name) => spiel[name]);
    const [car] = spiel.cars;
    const { zeiger } = torwart;
    const z = car?.z ?? 0;
    const x = zeiger?.xPosition ?? 0;
    const jumps =
      Math.abs(now[0]! - this.before[0]!) > LONGEST.position ||
      Math.abs(z - this.z) > LONGEST.z ||
      Math.abs(now[3]! - this.before[3]!) > LONGEST.ballXPos ||
      Math.abs(now[4]! - this.before[4]!) > LONGEST.ballYPos;
    if (part >= 1 || jumps) {
      draw();
      return;
    }
    const way = (from: number, to: number) => from + (to - from) * part;
    NAMES.forEach((name, i) => {
      spiel[name] = way(this.before[i]!, now[i]!);
    });
    if (car) car.z = way(this.z, z);
    if (zeiger) zeiger.xPosition = way(this.torwartX, x);
    draw();
    NAMES.forEach((name, i) => {
      spiel[name] = now[i]!;
    });
    if (car) car.z = z;
    if (zeiger) zeiger.xPosition = x;
  }
}
