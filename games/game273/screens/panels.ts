import { showPage, slide } from '../../../kits/event-sheet/behaviours/pages.ts';
import { Pin } from '../../../kits/event-sheet/behaviours/simple.ts';
import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../platform/ease.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { squash } from './effects.ts';
import { Greeter } from './greeter.ts';
import { Shop } from './shop.ts';

/** X of the panels' anchor while the menu or the shop is in view. */
const AT_MENU = -48;
const AT_SHOP = -925;
/** A panel that is this many pixels from its place begins to fade. At twice the distance it is invisible. */
const AWAY = 300;
/** Groups of files that the shop needs. */
const SHELVES = ['shelves'];
/** Seconds in which the menu leaves the screen when play begins. */
const LEAVES = 0.3;

/** The menu, with the shop to the right of it. Both move with the same anchor. */
export class Panels {
  private readonly camera = new Thing('camera', AT_MENU, 767, { visible: false });
  private readonly menu: Layer;
  private readonly title: Thing;
  private readonly greeter: Greeter;
  private readonly shopLayer: Layer;
  private readonly shop: Shop;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
    private readonly buttons: Buttons,
    play: () => void,
  ) {
    const { globals } = world;
    this.menu = screen.layer('menu');
    this.shopLayer = screen.layer('shop', { visible: false });
    screen.layer('anchor').add(this.camera);
    this.title = this.menu.picture('title', 360, 247, 720, 448);
    this.playButton(play);
    this.pinned(buttons.add([this.menu, 'storebtn', 360, 867, 387, 187], () => this.openShop()));
    this.greeter = new Greeter(world, screen, this.menu, (thing) => this.pinned(thing));
    const best = { text: `HIGHSCORE:${globals.highscore}`, spacing: -15 };
    this.pinned(this.menu.add(new FontText('sfhighscore', 360, 1020, best)));
    this.shop = new Shop(world, screen, this.shopLayer, buttons, {
      pin: (thing) => this.pinned(thing),
      open: () => this.camera.x < -900,
      leave: () => this.closeShop(),
    });
    screen.rule(() => this.slide());
    // This waits for the first step, so that a game that the host pauses from the start shows its menu at rest.
    screen.wait(0, () => this.greet());
  }

  get shopIsInView(): boolean {
    return this.shopLayer.visible;
  }

  /** Begins play: the menu leaves the window and its ball moves into play. Then the panels are removed to save time. */
  leave(arrived: () => void): void {
    const { menu, title, shopLayer, camera, screen, greeter } = this;
    const { x, h } = screen.seen;
    this.world.globals.move = 0;
    this.buttons.leaving = menu;
    shopLayer.visible = false;
    greeter.leave(LEAVES);
    screen.time.to(title, { x: Math.min(-1000, x - 360) }, LEAVES, { ease: quad.in });
    screen.time.to(camera, { y: camera.y + h }, LEAVES, {
      ease: quad.in,
      done() {
        menu.visible = false;
        for (const thing of [camera, ...menu.things, ...shopLayer.things]) thing.remove();
        arrived();
      },
    });
  }

  closeShop(): void {
    this.world.globals.animation = 0;
    this.world.globals.move = 2;
    this.shop.close();
  }

  /** Makes the menu wobble and its ball hop, because the menu has just appeared. */
  private greet(): void {
    for (const thing of this.menu.things) squash(this.screen, thing, 0.86);
    this.greeter.hop();
    if (this.world.wantsShop) this.openShop();
  }

  private openShop(): void {
    const { world, shop } = this;
    world.wantsShop = world.loaded(SHELVES) < 1;
    if (world.wantsShop) {
      world.restart(SHELVES);
      return;
    }
    world.globals.move = 1;
    shop.open();
  }

  private slide(): void {
    const { camera, menu, shopLayer, world } = this;
    const { move } = world.globals;
    if (this.buttons.leaving) return;
    if (move !== 0) camera.x = slide(camera.x, move === 1 ? AT_SHOP : AT_MENU);
    const pages = [
      [menu, AT_MENU],
      [shopLayer, AT_SHOP],
    ] as const;
    showPage(pages, camera.x, AWAY);
  }

  private playButton(play: () => void): void {
    const { screen } = this;
    const playbtn = this.pinned(this.buttons.add([this.menu, 'playbtn', 360, 641, 385, 233], play));
    const pulse = playbtn.does(new Sine(playbtn, 'size', { period: 2, magnitude: 40 }));
    screen.rule(() => {
      const { pointer } = screen.touches;
      if (pointer && screen.touches.isOn(pointer, playbtn)) pulse.active = true;
      else pulse.rest();
    });
  }

  private pinned<T extends Thing>(thing: T): T {
    thing.does(new Pin(thing, this.camera));
    return thing;
  }
}
