import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import strikerMoves from '../assets/tables/striker-moves.json';
import { beginTournament } from '../progress.ts';
import type { Puppet } from '../puppet/data.ts';
import { PuppetThing } from '../puppet/puppet-thing.ts';
import { KITS } from '../rules/kits.ts';
import { TEAM_COUNT } from '../rules/teams.ts';
import type { World } from '../world.ts';
import { DARK, navButton, newLayout } from './between.ts';
import { write } from './lettering.ts';
import { SCREENS } from './screen-numbers.ts';

const GRID = { columns: 8, x: 58, y: 122, wide: 68, high: 74, size: 62 };
const STEPS: Readonly<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -GRID.columns,
  ArrowDown: GRID.columns,
};

/** All 32 teams. A striker wears the clothes of the chosen team. */
export function teams(world: World) {
  const { globals, say, sound } = world;
  const { screen, top, texts } = newLayout('teams');
  const before = globals.selectedTeam;
  world.qorvela.trackScreen(SCREENS.team, 'Teams');
  const title = say('CHOOSE YOUR TEAM');
  write(texts, 427, 42, () => title, { scale: 0.47, most: 800 });

  const ring = top.picture('bigflags', 0, 0, 78, 80);
  const places: Thing[] = [];
  for (let team = 0; team < TEAM_COUNT; team++) {
    const x = GRID.x + GRID.wide * (team % GRID.columns);
    const y = GRID.y + GRID.high * Math.floor(team / GRID.columns);
    top.picture('flag', x, y, GRID.size, GRID.size, { picture: 'flags', frame: team });
    // A tap between two flags chooses the nearer one.
    places.push(top.picture('', x, y, GRID.wide, GRID.high, { opacity: 0 }));
  }
  top.picture('hudteam', 713, 226, 264, 290);
  top.picture('shadowball', 706, 289, 110, 20);
  const striker = top.add(new PuppetThing('striker', strikerMoves as unknown as Puppet, 'run', 740, 287));
  striker.zoom = 1.06;
  write(texts, 713, 323, () => world.teams.nameOf(globals.selectedTeam), { scale: 0.34, most: 215 });

  const show = (team: number) => {
    const { x, y } = places[team]!;
    ring.place(x, y + 1);
    striker.dress(KITS[team] ?? []);
  };
  const choose = (team: number) => {
    if (team === globals.selectedTeam || !places[team]) return;
    globals.selectedTeam = team;
    sound.play('tap');
  };
  places.forEach((place, team) => void asButton(screen, place, () => choose(team), { atOnce: true }));
  for (const [key, step] of Object.entries(STEPS))
    screen.keys.onPress(key, () => choose((globals.selectedTeam + step + TEAM_COUNT) % TEAM_COUNT));
  // A script of the page can also choose a team.
  let shown = -1;
  screen.rule(() => {
    if (shown === globals.selectedTeam || !places[globals.selectedTeam]) return;
    shown = globals.selectedTeam;
    show(shown);
  });

  navButton(world, screen, texts, 0, [95.5, 433.7], () =>
    leave(() => {
      // An unfinished tournament continues with its own team.
      if (world.run.goesOn) globals.selectedTeam = before;
      world.go('menu');
    }),
  );
  navButton(world, screen, texts, 1, [713, 428], () =>
    leave(() => {
      beginTournament(world);
      world.go('groups');
    }),
  );
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
