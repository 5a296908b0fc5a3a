import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { back } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { reset } from '../rules/globals.ts';
import type { PlayedPoint } from '../rules/point.ts';
import type { World } from '../world.ts';
import { button, darkness, HALF, toggles } from './parts.ts';

/** Pauses the match, and shows the settings and the buttons to resume and to quit. */
export class PausePanel {
  /** The match can't be paused after a goal ('goal') or after its end ('gameover'). */
  state: '' | 'goal' | 'gameover' = '';
  /** 1 while the panel is open. */
  paused = 0;
  private closing = false;
  private readonly panel: Layer;
  private readonly dark: Thing;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
    private readonly point: PlayedPoint,
  ) {
    this.dark = darkness(screen, screen.layer('Dark', { parallax: 0 }), 0);
    const panel = screen.layer('Pupup', { parallax: 0, visible: false });
    this.panel = panel;
    panel.picture('popup', 360, 640, 738, 855);
    toggles(world, screen, panel, 148, [392, 492, 588]);
    button(world, screen, [panel, 'btnresume', 352, 748, 419, 133], () => this.close());
    button(world, screen, [panel, 'btnquit', 352, 892, 419, 133], () => this.quit());
  }

  get isPlay(): boolean {
    return !this.paused && this.state === '';
  }

  open(): void {
    if (!this.isPlay) return;
    this.paused = 1;
    this.hold(true);
    fade(this.screen, this.dark, 0.4, { to: HALF });
    const { panel } = this;
    panel.visible = true;
    spring(this.screen, panel, 0.6, 0.3);
  }

  /** The panel shrinks until it is gone, in 0.2 seconds. */
  private leave(): void {
    this.screen.time.to(this.panel, { zoom: 0 }, 0.2, { ease: back.in });
  }

  /** The device's back button opens or closes the panel. */
  back(): void {
    if (this.paused) this.close();
    else this.open();
  }

  private close(): void {
    if (this.closing) return;
    this.closing = true;
    const { screen } = this;
    screen.wait(0.2, () => {
      fade(screen, this.dark, 0.7);
      this.leave();
      screen.wait(0.2, () => {
        this.paused = 0;
        this.closing = false;
        this.panel.visible = false;
        this.hold(false);
      });
    });
  }

  private quit(): void {
    if (this.closing) return;
    this.closing = true;
    const { screen, world } = this;
    // The screen turns dark, because the menu fades in from darkness.
    fade(screen, this.dark, 0.4, { to: 100 });
    screen.wait(0.1, () => this.leave());
    screen.wait(0.3, () => {
      this.panel.visible = false;
      reset(world.globals);
      screen.wait(0.1, () => world.go('Menu'));
    });
  }

  private hold(held: boolean): void {
    screenOpened();
    this.point.frozen = held ? 1 : 0;
    this.point.ball.timeScale = held ? 0 : undefined;
  }
}
