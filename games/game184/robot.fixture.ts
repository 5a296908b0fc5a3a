import type { OpenGame } from '../../tools/bed/open-game.ts';
import { PITCH } from './rules/tune.ts';

interface Seen {
  player_: { x: number; y: number; angle: number; spin_dir: string }[];
  ball: { x: number; y: number };
  Goal: number;
}

/** Plays for a blue player with the Space key: runs to the ball, and shoots at the goal. */
export class Robot {
  private isDown = false;
  private held = 0;

  constructor(
    private readonly game: OpenGame,
    private readonly player: number,
  ) {}

  async act(seconds: number): Promise<Seen> {
    const { game, player } = this;
    const seen = await game.read<Seen>('({ player_, ball, Goal })');
    const me = seen.player_[player - 1]!;
    const far = Math.hypot(seen.ball.x - me.x, seen.ball.y - me.y);
    const hasBall = far < 17;
    const to = hasBall ? { x: PITCH.right, y: PITCH.y } : seen.ball;
    const way = (Math.atan2(to.y - me.y, to.x - me.x) * 180) / Math.PI;
    const off = Math.abs(((way - me.angle + 540) % 360) - 180);
    this.held += seconds;
    const wants = this.isDown ? this.held < (hasBall ? 0.8 : Math.min(1.5, far / 90)) : off < 9 && seen.Goal === 0;
    if (wants !== this.isDown) {
      this.held = 0;
      await game.page.keyboard[wants ? 'down' : 'up']('Space');
    }
    this.isDown = wants;
    await game.wait(seconds);
    return seen;
  }
}
