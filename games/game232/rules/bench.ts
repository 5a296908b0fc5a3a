// npx tsx games/game232/rules/bench.ts: measures how many positions the rules can list per second, and how long the
// computer thinks at each level. A phone may need four times as long.
import { atOnce } from '../../../platform/thinker.ts';
import { Checkers } from './checkers.ts';
import { think } from './computer.ts';
import { positions } from './positions.fixture.ts';

const GAMES = [
  'Draughts:2PPPPPPPPPPPP        pppppppppppp',
  'Draughts:2PPPPPP  PPPP    ppp p  p  p pppp',
  'Draughts:2PPPP  P P  PPP P   p  ppppp pppp',
  'Draughts:2PP P P p     p  pppP   P       p',
  'Draughts:2PP    pP     p   Q p         p p',
];

function seconds(work: () => void): number {
  const from = performance.now();
  work();
  return (performance.now() - from) / 1000;
}

let count = 0;
const time = seconds(() => {
  for (const game of GAMES) {
    const position = new Checkers();
    position.initFromStateStr(game);
    count += positions(position, 6);
  }
});
console.log(`${Math.round(count / time / 1000)} thousand positions a second`);

const rows = [0, 2, 4, 6, 8, 10].map((level) => {
  const times = GAMES.map((game) => seconds(() => void atOnce(think({ game, level }))));
  const ms = (time: number) => `${Math.round(1000 * time)} ms`;
  return { level, 'on average': ms(times.reduce((a, b) => a + b) / times.length), 'at most': ms(Math.max(...times)) };
});
console.table(rows);
