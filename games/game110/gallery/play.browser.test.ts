import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../../tools/bed/collection.ts';
import type { OpenGame } from '../../../tools/bed/open-game.ts';

let games: Collection;
let game: OpenGame;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game110');
  game = await games.open('game110', { query: 'pack=gallery', frame: 1 / 30 });
  await game.until('window.Desk && Desk.current.tools');
});
afterAll(async () => {
  await game?.close();
  await games?.close();
});

type Spot = readonly [x: number, y: number];

/** Actions with the mouse on the current screen. Elements are found by the names that their level gives them. */
function handsOf(game: OpenGame) {
  const { mouse } = game.page;
  const spotOf = (name: string) =>
    game.read<Spot>(`(({ x, y }) => [x, y])(Desk.current.getElementByName('${name}').getGlobalPosition())`);
  const holdOn = async ([x, y]: Spot) => {
    await mouse.move(x, y);
    await mouse.down();
    await game.wait(0.05);
  };
  const letGo = async () => {
    await mouse.up();
    await game.wait(0.1);
  };
  return {
    spotOf,
    holdOn,
    letGo,
    async tap(name: string) {
      await game.tap(...(await spotOf(name)));
      await game.wait(0.45);
    },
    async drag(from: Spot, to: Spot) {
      await holdOn(from);
      await mouse.move(...to);
      await letGo();
    },
    /** Paints a square around the middle of an element, row by row. `r` is half the length of its side. */
    async paint(name: string, r: number) {
      const [x, y] = await spotOf(name);
      await holdOn([x - r, y - r]);
      for (let row = -r, side = 1; row <= r; row += 22, side = -side)
        for (const end of [-side, side]) {
          await mouse.move(x + end * r, y + row);
          await game.wait(0.04);
        }
      await letGo();
    },
  };
}
type Hands = ReturnType<typeof handsOf>;

const step = (number: number) => `Desk.current.currentSequent === ${number}`;
const isShown = (name: string) => `Desk.current.getElementByName('${name}')?.visible`;

/** Each function plays a level until it is won. It returns an expression that must then become true. */
const LEVELS: Record<string, readonly [level: number, play: (game: OpenGame, hands: Hands) => Promise<string>]> = {
  'the player paints a ball, dries it, and adds stars and light': [
    1,
    async (game, { tap, paint, holdOn, letGo, spotOf }) => {
      await tap('tool1');
      await tap('tool2');
      await paint('ball', 96);
      await game.until(step(2));
      await tap('tool3');
      await game.until(step(3));
      await tap('tool4');
      for (const star of [0, 1, 2]) {
        await holdOn(await spotOf(`glitter${star}_hidden`));
        await game.wait(1.4);
        await letGo();
      }
      await game.until(step(4));
      await tap('tool5');
      return isShown('nextBtn');
    },
  ],
  'the player removes dirt from a ball, then soaps, rinses and polishes it': [
    2,
    async (game, { tap, paint, holdOn, spotOf }) => {
      await tap('tool1');
      for (const dirt of [0, 1, 2, 3, 4]) await tap(`dirt_${dirt}`);
      await game.until(step(2));
      await tap('tool2');
      await paint('ball', 96);
      await game.until(step(3));
      await tap('tool3');
      await tap('ball');
      await game.until(step(4));
      await tap('tool4');
      await holdOn(await spotOf('ball'));
      return isShown('nextBtn');
    },
  ],
  'the player assembles a robot, and the time is stored': [
    3,
    async (game, { drag }) => {
      const waiting = `Desk.current.gameModes[0]?.curAssembleParts[0]`;
      while (await game.read(`!!${waiting}`)) {
        const [from, to] = await game.read<[Spot, Spot]>(`(() => {
          const part = ${waiting};
          const { x, y } = part.getGlobalPosition();
          const place = Desk.current.gameModes[0].places.get(part);
          const there = Desk.current.levels.toGlobal(place);
          return [[x, y], [there.x, there.y]];
        })()`);
        await drag(from, to);
        await game.wait(0.3);
      }
      return 'Desk.current.curLevel === 4 && Desk.current.levelsTextFields[2].text > 0';
    },
  ],
  'after a round against the computer, the next round begins': [
    6,
    async (game, { tap }) => {
      await game.until('Desk.current.gameModes[0].started');
      while (
        await game.read('Desk.current.gameModes[0].robot1.numWins + Desk.current.gameModes[0].robot2.numWins === 0')
      ) {
        await tap('robot1_btn1');
        await game.wait(0.5);
      }
      await game.until(
        `${isShown('action0')} || (Desk.current.gameModes[0].started && Desk.current.gameModes[0].curRound)`,
      );
      return 'Desk.current.gameModes[0].curRound > 0';
    },
  ],
  'two players fight at one keyboard until one of them has won two rounds': [
    4,
    async (game, { tap }) => {
      await tap('two');
      await game.until('Desk.current.gameModes[0]?.robot2');
      while (await game.read('Desk.current.gameModes[0].robot2.numWins < 2')) {
        await game.page.keyboard.press('j');
        await game.wait(0.6);
      }
      await game.until(isShown('action0'));
      await game.wait(0.5);
      await tap('action0');
      return 'Desk.current.curLevel === 4';
    },
  ],
  'the player wins by eating fries while the cook looks away': [
    7,
    async (game, { holdOn, letGo }) => {
      const cook = 'Desk.current.gameModes[0]';
      while (await game.read(`!${cook}.window`)) {
        if (await game.read(`${cook}.phase === 'calm'`)) {
          await holdOn([420, 300]);
          await game.until(`${cook}.phase !== 'calm' || ${cook}.window`);
          await letGo();
        }
        await game.until(`${cook}.phase === 'calm' || ${cook}.window`);
      }
      return `Desk.current.getElementsByLayerName('WinWindow')[0].visible`;
    },
  ],
  'the player finishes the level by finding all the wanted objects': [
    8,
    async (game) => {
      const next = `(() => {
        const { scene, gameModes: [{ wanted }] } = Desk.current;
        const thing = scene.getTargetsMeshes3D('thing' + wanted[0]).find(({ visible }) => visible);
        return thing && (({ x, y }) => [x, y])(thing.sprite.getGlobalPosition());
      })()`;
      for (let spot = await game.read<Spot>(next); spot; spot = await game.read<Spot>(next)) {
        await game.tap(...spot);
        await game.wait(0.4);
      }
      return isShown('nextBtn');
    },
  ],
  'a spinner whose parts belong to one set earns the badge of this set': [
    10,
    async (game, { tap, drag }) => {
      for (const tool of [1, 2, 3]) await tap(`tool${tool}`);
      await drag([422, 110], [500, 170]);
      await game.until('Desk.current.gameModes[0].curAngle !== 0');
      await tap('nextBtn');
      return `${isShown('restartBtn')} && Desk.current.getElementByName('dressIcon2').curFrame > 0`;
    },
  ],
  'the player dresses up a pin and pops its balloons': [
    9,
    async (game, { tap }) => {
      const scene = 'Desk.current.scene';
      await game.until(`${scene}?.sceneLoaded`);
      await tap('tool1');
      expect(
        await game.read(`[${scene}.getElFrame('hat'), ${scene}.changeFrameParticles[9].particles.length > 5]`),
      ).toEqual([1, true]);
      expect(await game.read('Desk.current.main.picture().length')).toBeGreaterThan(100_000);
      await tap('tool2');
      await tap('tool3');
      const next = `(() => {
        const [balloon] = ${scene}.getElementsByNamePrefix_('3D:balloon').filter(({ visible }) => visible);
        const { x, y } = balloon ? ${scene}.get3DObject2DCoords(balloon) : {};
        return balloon && [x, y].map((units) => (units * innerHeight) / 600);
      })()`;
      for (
        let spot = await game.read<Spot>(next), taps = 0;
        spot && taps < 20;
        spot = await game.read<Spot>(next), taps++
      ) {
        await game.tap(...spot);
        await game.wait(0.9);
      }
      return isShown('nextBtn');
    },
  ],
};

test('the guide explains each game, fits the screen after a turn of the device, and fades out', async () => {
  await game.read('void Desk.current.startNewGame(0)');
  await game.wait(0.3);
  const guide = 'Desk.current.main.openMenus.length';
  await handsOf(game).tap('info');
  await game.until(`${guide} === 1`);
  const { width, height } = game.page.viewportSize()!;
  // The page gets its new size a moment later.
  const turnTo = async (width: number, height: number) => {
    await game.page.setViewportSize({ width, height });
    await game.until(`Desk.current.main.services.display.canvas.style.width === "${width}px"`, 10);
    await game.wait(0.2);
  };
  await turnTo(height, width);
  expect(await game.read(guide)).toBe(1);
  await turnTo(width, height);
  const close = `(({ x, y }) => [x + 10, y + 10])(Desk.current.main.openMenus[0].buttons.at(-1).object.getGlobalPosition())`;
  await game.tap(...(await game.read<Spot>(close)));
  await game.until(`${guide} === 0`);
  expect(game.faults).toEqual([]);
});

test.each(Object.entries(LEVELS))('%s', async (_, [level, play]) => {
  await game.read(`void Desk.current.startNewGame(${level})`);
  await game.wait(0.3);
  await game.until(await play(game, handsOf(game)));
  expect(game.faults).toEqual([]);
});
