// npx tsx games/game235/rules/bench.ts: measures how many positions the engine can list per second, and how long the
// computer thinks at each level. A phone may need four times as long.
import { atOnce } from '../../../platform/thinker.ts';
import { think } from './computer.ts';
import { p4_fen2state } from './engine/fen.ts';
import { p4_prepare } from './engine/prepare.ts';
import { positions } from './positions.fixture.ts';

const GAMES = [
  'r1bqkb1r/pppp1ppp/2n2n2/4p3/2B1P3/5N2/PPPP1PPP/RNBQK2R w KQkq - 4 4',
  'rnbq1rk1/pp2bppp/4pn2/2pp4/2PP4/2N2N2/PP2PPPP/R1BQKB1R w KQ - 0 7',
  'r4rk1/1pp1qppp/p1np1n2/2b1p1B1/2B1P1b1/P1NP1N2/1PP1QPPP/R4RK1 w - - 0 10',
  'r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq - 0 14',
  '2r3k1/pp3ppp/4bn2/q2p4/3N4/2P1P3/P2Q1PPP/2R2RK1 b - - 3 22',
  '8/5pk1/4p1p1/3pP2p/1r1P3P/2R2PP1/5K2/8 w - - 0 35',
];

function seconds(work: () => void): number {
  const from = performance.now();
  work();
  return (performance.now() - from) / 1000;
}

let count = 0;
const time = seconds(() => {
  for (const fen of GAMES) {
    const state = p4_fen2state(fen);
    p4_prepare(state);
    count += positions(state, 3);
  }
});
console.log(`${Math.round(count / time / 1000)} thousand positions a second`);

const rows = [0, 1, 2, 3, 4, 5, 6].map((level) => {
  const rng = [1, 2, 3, 4];
  const times = GAMES.map((fen) => seconds(() => void atOnce(think({ fen, repetitions: 0, rng, level }))));
  const ms = (time: number) => `${Math.round(1000 * time)} ms`;
  return { level, 'on average': ms(times.reduce((a, b) => a + b) / times.length), 'at most': ms(Math.max(...times)) };
});
console.table(rows);
