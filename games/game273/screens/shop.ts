import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { BALLS, isUnlocked, requirementText } from '../rules/balls.ts';
import { COLUMNS, ROWS, SHELF } from '../shelf.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { Showcase } from './showcase.ts';

interface Panel {
  /** Makes an object slide with the panels. */
  pin<T extends Thing>(thing: T): T;
  /** Whether the shop is fully in view, and reacts to touches. */
  open(): boolean;
  leave(): void;
}

/** 24 balls in rows. A ring marks the chosen one. */
export class Shop {
  private readonly balls: Thing[];
  private readonly requirement: FontText;
  private readonly showcase: Showcase;
  private locks: Thing[] = [];
  private ring: Thing | undefined;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
    private readonly layer: Layer,
    buttons: Buttons,
    private readonly panel: Panel,
  ) {
    panel.pin(buttons.add([layer, 'back', 1002, 545, 243, 97], () => panel.leave()));
    this.showcase = new Showcase(screen, layer, (thing) => panel.pin(thing));
    panel.pin(layer.picture('shelf', SHELF.x, SHELF.y, SHELF.w, SHELF.h));
    this.balls = Array.from({ length: BALLS }, (_, frame) => {
      const place = [COLUMNS[frame % 6]!, ROWS[Math.floor(frame / 6)]!] as const;
      return panel.pin(buttons.silent([layer, 'ballstore', ...place, 95, 95, { frame }], () => this.choose(frame)));
    });
    const text = (x: number, y: number, scale: number, align: 'left' | 'right', spacing: number) =>
      panel.pin(layer.add(new FontText('sfhighscore', x, y, { scale, align, spacing })));
    this.requirement = text(898, 1190, 0.78, 'left', -15);
    this.requirement.visible = false;
    text(1566, 1247, 0.5, 'right', -2).text = `PLAYED ${world.globals.times} TIMES`;
  }

  open(): void {
    this.close();
    const { balls, layer, world, panel } = this;
    this.locks = balls
      .filter((_, frame) => !isUnlocked(frame, world.globals))
      .map(({ x, y }) => panel.pin(layer.picture('unavailable', x, y, 95, 95, { opacity: 75 })));
    this.mark(world.globals.ball);
    this.showcase.show(world.globals.ball, true);
  }

  close(): void {
    for (const lock of this.locks) lock.remove();
    this.locks = [];
  }

  private choose(frame: number): void {
    if (!this.panel.open()) return;
    const { world, screen, requirement } = this;
    screen.time.stop(requirement);
    requirement.opacity = 100;
    const unlocked = isUnlocked(frame, world.globals);
    requirement.visible = !unlocked;
    this.showcase.show(frame, unlocked);
    world.sound.play(unlocked ? 'click' : 'locked');
    if (!unlocked) {
      requirement.text = requirementText(frame);
      fade(screen, requirement, 1, { wait: 1 });
      return;
    }
    world.globals.ball = frame;
    world.record.SetLocal('balls', frame);
    this.mark(frame);
  }

  private mark(frame: number): void {
    const { layer, panel, screen } = this;
    const { x, y } = this.balls[frame]!;
    this.ring?.remove();
    const ring = panel.pin(layer.picture('ring', x, y, 100, 100));
    spring(screen, ring, 1.4, 0.25);
    this.ring = ring;
  }
}
