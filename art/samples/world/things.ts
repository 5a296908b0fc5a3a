import { type Canvas, type Context, newCanvas } from '../../base/canvas.ts';
import { hitFlash } from '../../world/effects/hit-flash.ts';
import { nitroJet } from '../../world/effects/nitro-jet.ts';
import { dust, fire, iceDust, oilSpray, puff, tyreSmoke } from '../../world/effects/puff.ts';
import {
  autumnTree,
  ball,
  baseball,
  basketball,
  beachBall,
  billiard,
  blossomTree,
  bowling,
  broadleaf,
  buildModel,
  bush,
  chain,
  checker,
  dieShowing,
  drawBallShadow,
  football,
  goalPicture,
  golf,
  move,
  paddle,
  palm,
  pine,
  poplar,
  rolled,
  shadowGround,
  size,
  snowyPine,
  tableTennis,
  tennis,
  tree,
  trophy,
  turnX,
  turnY,
  view,
  volleyball,
} from '../../world/index.ts';
import { balloon, targetFace } from '../../world/props/archery/face.ts';
import { rackedBalls, triangle } from '../../world/props/billiards/rack.ts';
import { cliff } from '../../world/props/cliff.ts';
import { clayTarget } from '../../world/props/skeet/clay-target.ts';
import { footballMan } from '../../world/props/table-football/man.ts';
import { cactus } from '../../world/props/trees/cactus.ts';
import { planView } from '../../world/renderer/plan.ts';

function ground(w: number, h: number, colour: string, draw: (g: Context) => void): Canvas {
  const [canvas, g] = newCanvas(w, h);
  g.fillStyle = colour;
  g.fillRect(0, 0, w, h);
  draw(g);
  return canvas;
}

/** Large balls for menus, and three positions of a ball that rolls in a game. */
export const balls = (): Canvas =>
  ground(1500, 170, '#7db95a', (g) => {
    const skins = [
      football(),
      basketball(),
      tennis(),
      tableTennis(),
      baseball(),
      volleyball(),
      beachBall(),
      golf(),
      bowling(),
      billiard(3),
      billiard(11),
      billiard(8),
    ];
    for (const [i, skin] of skins.entries()) {
      const x = i * 125 + 62;
      drawBallShadow(g, x, 100, 96);
      g.drawImage(ball(skin, 96, { floor: '#7db95a' }), x - 48, 8);
      for (const step of [0, 1, 2]) {
        drawBallShadow(g, x - 38 + step * 38, 156, 34);
        g.drawImage(ball(skin, 34, { floor: '#7db95a', rotation: rolled(step * 0.6, 0.8) }), x - 55 + step * 38, 126);
      }
    }
  });

export const trees = (): Canvas =>
  ground(1500, 230, '#a9c8e6', (g) => {
    const kinds = [broadleaf, autumnTree, blossomTree, pine, snowyPine, poplar, palm, bush];
    for (const [i, kind] of kinds.entries()) g.drawImage(tree(170, 220, { kind, seed: i + 1 }), i * 160, 6);
    const rocks = [cactus(), cliff(1)].map((parts) => buildModel([...parts, shadowGround(1.8, 0.5)]));
    g.drawImage(view(rocks[0]!, 100, 200, { above: 0.1 }), 1270, 26);
    g.drawImage(view(rocks[1]!, 150, 110, { above: 0.1 }), 1345, 110);
  });

const die = (spots: number, x: number, turn: number) => dieShowing(spots, 0.3, chain(move(x, 0.15, 0), turnY(turn)));

export const things = (): Canvas =>
  ground(1500, 260, '#b9c6dc', (g) => {
    for (const [i, metal] of (['gold', 'silver', 'bronze'] as const).entries())
      g.drawImage(trophy(130, 170, { metal }), i * 124, 10);
    g.drawImage(targetFace(150), 385, 20);
    g.drawImage(targetFace(150, 5), 545, 20);
    for (const i of [0, 1, 2, 3, 4, 5, 6]) g.drawImage(balloon(63, 66, i), 20 + i * 62, 188);
    g.drawImage(clayTarget(110, 60), 480, 190);
    g.drawImage(clayTarget(110, 60, { cracked: true }), 600, 190);
    const racked = buildModel([...rackedBalls(), triangle(), shadowGround(14)]);
    g.drawImage(view(racked, 230, 170, { above: 0.8 }), 710, 10);
    const pieces = [
      die(5, -0.5, 0.4),
      die(1, -0.05, -0.4),
      { ...checker(0.2, 0.1), at: move(0.4, 0, 0) },
      { ...paddle(), at: chain(move(1.1, 0.06, 0), turnX(-Math.PI / 2), size(2.6)) },
    ];
    g.drawImage(view(buildModel([...pieces, shadowGround(4)]), 250, 90, { above: 0.7 }), 720, 176);
    g.drawImage(goalPicture({ eye: [2, 2.4, 14], at: [0, 1.15, 0], fov: 14, w: 300, h: 130 }), 960, 14);
    for (const [i, look] of [
      { shirt: '#1f6bff', trim: '#ffffff' },
      { shirt: '#f5161c', trim: '#ffdc2e' },
    ].entries())
      for (const [j, kick] of [14, 44, 58].entries())
        g.drawImage(
          planView([footballMan(look, kick, i ? -1 : 1)], 100, 70, { unit: 100, origin: [50, 32] }),
          985 + j * 90,
          140 + i * 58,
        );
    g.drawImage(hitFlash(110), 1300, 10);
    g.drawImage(nitroJet(180, 24), 1290, 130);
  });

/** Smoke, dirt, oil, snow and fire, each at five ages. */
export const puffs = (): Canvas =>
  ground(1500, 84, '#7f879c', (g) => {
    for (const [i, look] of [tyreSmoke, dust, oilSpray, iceDust, fire].entries())
      for (let age = 0; age < 5; age++) g.drawImage(puff(look, 72, 74, (age + 0.5) / 6), i * 300 + age * 58, 5);
  });
