import { FrameClock } from '../../platform/clock.ts';
import { type Load, loadInTurn } from '../../platform/loading.ts';
import { publish } from '../../platform/page-names.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { firstWorking, pageStore } from '../../platform/storage.ts';
import { hearHost } from '../../shell/host-pause.ts';
import { Sdk } from '../../shell/sdk.ts';
import type { Point } from './geometry/angles.ts';
import { Later, type LaterGroups } from './later.ts';
import { Project, type ProjectOptions, RATE } from './project.ts';
import type { GameScreen } from './scene/screen.ts';
import { Adverts } from './services/adverts.ts';
import { Qorvela } from './services/qorvela.ts';
import { rehearsedServices, type Services } from './services.ts';

/** Everything that a game's functions `load` and `later` need. */
export interface Loading<World> extends Services {
  world: World;
  /** The area that the window shows now. */
  seen: GameScreen['seen'];
  /**
   * Returns a loader that plays a screen invisibly for some seconds, so that the first moments of real play run
   * smoothly. Load it after the screen's files. The screen gets a world of its own, which can't store a record.
   */
  rehearsal(
    screen: (world: World) => GameScreen,
    seconds: number,
    touches?: readonly (Point & { second: number })[],
  ): Load;
}

/** A game: its size, the world that all screens share, its files and its screens. */
interface Plan<World> extends ProjectOptions {
  /** Makes the world that all screens share: once for the player, and once for each rehearsal. */
  world(services: Services): World;
  /** Publishes the names with which scripts of the page read and set the player's world. */
  publish?(world: World): void;
  /** All screens by name. Scripts of the page read the current name in `LayoutName`, or set it to change the screen. */
  screens: Readonly<Record<string, (world: World) => GameScreen>>;
  first: string;
  /** Files of the first screen, in groups that are loaded one after another. Meanwhile the page shows a spinner. */
  load(loading: Loading<World>): Load[][];
  /** Named groups of files that are loaded after the first screen has appeared, in this order. */
  later?(loading: Loading<World>): LaterGroups;
  /** The groups that must be loaded before a screen is built, by the name of the screen. */
  needs?: Readonly<Record<string, readonly string[]>>;
  /**
   * How a phone must be held, and the screen that asks the player to turn it. While it is held the wrong way, the game
   * is paused. With `anyWindow`, this applies to every window of the wrong shape.
   */
  held?: { way: 'portrait' | 'landscape'; anyWindow?: boolean; ask(world: World): GameScreen };
}

/** Lets the page start the game. Call it as soon as the bundle runs: the host may pause a game while it loads. */
export function defineGame<World>(plan: Plan<World>): void {
  let project: Project | undefined;
  const clock = new FrameClock((seconds) => project?.step(seconds), {
    rate: RATE,
    draw: (part) => project?.draw(part),
  });
  const running = new RunningGame({ clock });
  hearHost(running.causes);
  const startGame = async () => {
    project = await Project.open(plan, document.getElementById('content')!, running);
    running.start();
    await play(plan, project, running);
  };
  Object.assign(window, { startGame });
}

async function play<World>(plan: Plan<World>, project: Project, running: RunningGame): Promise<void> {
  let later: Later | undefined;
  const services: Services = {
    pictures: project.pictures,
    sounds: project.sounds,
    sound: project.sound,
    store: firstWorking(pageStore()),
    adverts: new Adverts(),
    qorvela: new Qorvela(new Sdk(), running.causes),
    // Looked up on each call, because a script of the page may replace `Math.random`.
    random: () => Math.random(),
    loaded: (groups) => later?.part(groups) ?? 0,
    go(name, needs = plan.needs?.[name] ?? []) {
      const make = Object.keys(plan.screens).includes(name) && plan.screens[name];
      if (!make) return;
      void later?.want(needs);
      project.go(
        () => make(world),
        () => later?.has(needs) ?? true,
      );
    },
    refresh: () => project.refresh(),
    exit: () => project.exit(),
  };
  const world = plan.world(services);
  const layout = {
    get LayoutName() {
      return project.LayoutName;
    },
    set LayoutName(name: string) {
      services.go(name);
    },
  };
  publish(layout, ['LayoutName']);
  plan.publish?.(world);
  const loading: Loading<World> = {
    ...services,
    world,
    seen: project.seen,
    rehearsal:
      (screen, seconds, touches = []) =>
      async () =>
        project.rehearse(screen(plan.world(rehearsedServices(services))), seconds, touches),
  };
  later = new Later(plan.later?.(loading) ?? {});
  await loadInTurn(plan.load(loading));
  services.go(plan.first);
  const { held } = plan;
  if (held) {
    project.askToTurn(() => held.ask(world));
    running.wantsHeld(held.way, held);
  }
  await later.start();
}
