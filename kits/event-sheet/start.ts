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

/** What loading works with. */
export interface Loading<World> extends Services {
  world: World;
  /** What the window shows now. */
  seen: GameScreen['seen'];
  /**
   * The last thing to load: some seconds of play out of sight, so that the first real ones run smoothly. They have a
   * world of their own, which can't write a record.
   */
  rehearsal(
    screen: (world: World) => GameScreen,
    seconds: number,
    touches?: readonly (Point & { second: number })[],
  ): Load;
}

/** A game: its measures, what its screens share, what it loads, and its first screen. */
interface Plan<World> extends ProjectOptions {
  /** Makes what all screens share; once for the player and once for each rehearsal. */
  world(services: Services): World;
  /** Sets up the names by which the page reads and sets the player's world. */
  publish?(world: World): void;
  /**
   * All screens. The page reads the name of the one that shows as `LayoutName`, and goes to another by setting it.
   */
  screens: Readonly<Record<string, (world: World) => GameScreen>>;
  first: string;
  /** What the first screen needs, in turn. Until it is there the page shows that it waits. */
  load(loading: Loading<World>): Load[][];
  /** What loads while the first screen shows, or is played: groups that screens need, the first one wanted first. */
  later?(loading: Loading<World>): LaterGroups;
  /** Without which groups a screen isn't built. */
  needs?: Readonly<Record<string, readonly string[]>>;
  /** How a phone is to be held, or any window to be shaped, and what asks for that while it isn't: everything waits. */
  held?: { way: 'portrait' | 'landscape'; anyWindow?: boolean; ask(world: World): GameScreen };
}

/** Lets the page start the game. Call it as soon as the bundle runs: the host may pause a game that is still loading. */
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
    // The page may have put another one in its place.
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
