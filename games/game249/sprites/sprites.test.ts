// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { BlitParticle, Particle } from './BlitParticle.ts';
import { DisplayWorld, TILE } from './DisplayWorld.ts';
import { DText } from './DText.ts';
import { getBase } from './frame-groups.ts';
import { MasterTileCreator } from './MasterTileCreator.ts';
import { TO_Object } from './TO_Object.ts';

const frame = (world: DisplayWorld) => {
  world.update1();
  world.update2();
  const tiles = Array.from({ length: world.tileData.length / TILE }, (_, i) =>
    world.tileData.slice(i * TILE, (i + 1) * TILE),
  );
  world.update3();
  return tiles;
};

test('the sheet has every picture in the right size, and no two of them overlap', () => {
  const master = new MasterTileCreator(readFileSync('games/game249/assets/data/testSheet3.xml', 'utf8'));
  expect(master.frameCount).toBe(296);
  expect(['tileBg', 'teamBodySheet', 'guiNumsBig', 'bitmapFont', 'nobody'].map(getBase)).toEqual([0, 11, 134, 200, 0]);
  const drawn = master.frames.filter(({ w }) => w > 0);
  expect(drawn).toHaveLength(284);
  const sizes = (name: string) => {
    const { w, h } = master.frames[getBase(name)]!;
    return [w, h];
  };
  expect(['titleLogo', 'teamBodySheet', 'teamLegSheet', 'guiNumsSmall', 'inGameBgTop', 'coinSheet'].map(sizes)).toEqual(
    [
      [429, 192],
      [50, 50],
      [20, 40],
      [17, 16],
      [800, 459],
      [0, 0],
    ],
  );
  const overlaps = drawn.filter((a, i) =>
    drawn.slice(i + 1).some((b) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h),
  );
  expect([overlaps, Math.max(...drawn.map(({ x, y, w, h }) => Math.max(x + w, y + h))) <= 2048]).toEqual([[], true]);
});

test('active sprites are drawn by depth, around their pivot and on whole pixels', () => {
  const world = new DisplayWorld();
  const high = world.add(new TO_Object(100.5, 20, 40, 40, 7, 0, 5));
  const first = world.add(new TO_Object(0, 0, 0, 0, 1));
  const second = world.add(new TO_Object(10, 10, 2, 0, 2, 0, 0, -1));
  second.myAngle = Math.PI / 2;
  expect(frame(world).map(([x, y, number]) => [x, y, number])).toEqual([
    [0, 0, 1],
    [10, 12, 2],
    [61, -20, 7],
  ]);
  first.ACTIVE = false;
  world.safeRemoveActor(high);
  expect(frame(world)).toHaveLength(2);
  expect(frame(world)).toHaveLength(1);
});

test('text is centred on its anchor and follows it', () => {
  const world = new DisplayWorld();
  const anchor = new TO_Object(370, 15, 0, 0, getBase('blank'), 0, 100, 2, 2);
  const text = new DText(world, anchor);
  text.getText('AB\n\té');
  frame(world);
  const letters = () => frame(world).map(([x, y, number, a]) => [x, y, number! - getBase('bitmapFont'), a]);
  expect(letters()).toEqual([
    [354, 15, 33, 2],
    [370, 15, 34, 2],
    [354, 41, 31, 2],
    [370, 41, 31, 2],
  ]);
  anchor.position.x = 400;
  expect(letters()[0]![0]).toBe(384);
  text.deleteLets();
  frame(world);
  expect(frame(world)).toEqual([]);
});

test('particles play their frames and then disappear', () => {
  const world = new DisplayWorld();
  world.add(new BlitParticle(world, Particle.explode, 50, 50, { headerPower: 0, forceBallTimer: 0 }));
  const frames = Array.from({ length: 101 }, () => frame(world)[0]?.[2]);
  const at = getBase('PartBangSheet');
  expect([frames[0], frames[22], frames[23], frames[99], frames[100]]).toEqual([at, at + 5, at + 6, at + 6, undefined]);
  const trail = new BlitParticle(world, Particle.flashtrail, 0, 0, { headerPower: 3, forceBallTimer: 0 });
  expect([trail.baseFrame + trail.animFrame, trail.myScaleX]).toEqual([getBase('colCircSheet') + 3, 0.3 + 0.1 * 3]);
});
