import { Material } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part, Side } from '../render/part.ts';
import type { Mood, Who } from '../who.ts';
import { bare } from './anatomy.ts';
import { hair } from './head-hair.ts';

const BOTH: Side[] = [-1, 1];

/** A head around the centre of its skull. It is 32 units high at size 1. */
export function head(h: Part, who: Who, mood: Mood): void {
  skull(h, who, mood);
  for (const side of BOTH) eye(h, side, who, mood);
  brows(h, who, mood);
  hair(h, who);
  extras(h, who, mood);
}

/** Skull, jaw, cheeks, nose and ears are one smooth body. Texture coordinates u and v cover its front for the face. */
function skull(h: Part, who: Who, mood: Mood): void {
  const { jaw = 1, chin = 1, nose = 1, ears = 1, cheeks = 0 } = who;
  h.group(Material.skin, (x, y, z) => [Math.atan2(x, z + 2) / 1.25, (y + 3) / 17, z > -2 ? 1 : -1]);
  h.oval([0, 3, -1], [14.3, 13.8, 14.6]);
  h.oval([0, -5.2, 1.6], [11.7 * jaw + cheeks, 9.8, 11.6], 7);
  h.oval([0, -12.2, 6.8], [5.2 * jaw, 3.8 * chin, 4.6], 5);
  const smiling = (mood.smile ?? 0) > 0.4 ? 0.7 : 0;
  for (const k of BOTH) h.ball([k * (7.4 + cheeks), -5.2, 8.4], 4.6 + cheeks * 0.5 + smiling, 5);
  for (const k of BOTH) h.oval([k * 5.9, 0.2, 16.6], [4.6, 4.8, 4], 3.5, Join.cut); // eye sockets
  h.cone([0, 1.6, 12.4], [0, -3.9, 15], 1.2, 2.5 * nose, 2.2);
  for (const k of BOTH) h.ball([k * 2 * nose, -4.5, 13.7], 1.6 * nose, 1.4);
  if (!ears) return;
  for (const k of BOTH) {
    const ear = h
      .at(k * 14.6, -1.4, -0.6)
      .turnY(k * -28)
      .turnZ(k * -8);
    ear.oval([0, 0, 0], [1.9, 4.6 * ears, 3.5 * ears], 1.2);
    ear.oval([k * 2.2, 0.5, 0.4], [1.7, 2.9 * ears, 2 * ears], 0.8, Join.cut);
  }
}

/** Eyes are real balls that turn with the head. Texture coordinates u and v cover the iris. */
function eye(h: Part, side: Side, who: Who, mood: Mood): void {
  const { eyes: size = 1 } = who;
  const { eyes: open = 1, lookX = 0, lookY = 0, lidTilt = 0, lowerLid } = mood;
  const ball = h
    .at(side * 5.7, -0.1, 10)
    .turnY(side * 10)
    .turnX(-3);
  const rx = 4.2 * size;
  const ry = 5.3 * size;
  const rz = 3.4;
  const iris = 4.7 * size;
  ball.group(Material.eye, (x, y) => [x / iris - lookX + side * 0.07, y / iris - lookY, 0]);
  ball.oval([0, 0, 0], [rx, ry, rz]);
  // The line of the lashes is the same ball, moved up a little: only a crescent of it is visible.
  ball.group(Material.lash);
  ball.oval([0, 0.8, -0.75], [rx + 0.45, ry + 0.35, rz + 0.3]);
  ball.trim([0, 0.4, 0], [0, -1, 0]);
  if (who.lashes)
    ball.chain(
      [
        [side * 2.9, 2.9, 2.2],
        [side * 4.6, 3.9, 1],
        [side * 6, 5.4, 0.2],
      ],
      [0.6, 0.55, 0.2],
    );
  if (open < 1) {
    const lid = ball.turnZ(lidTilt * side);
    const edge = (5.2 - (1 - open) * 10) * size;
    ball.group(Material.lash);
    ball.oval([0, 0, 0], [rx + 0.55, ry + 0.55, rz + 0.5]);
    lid.trim([0, edge - 0.8, 0], [0, -1, 0]);
    ball.model.group(Material.skin, bare);
    ball.oval([0, 0.2, 0], [rx + 0.9, ry + 0.95, rz + 0.95]);
    lid.trim([0, edge, 0], [0, -1, 0], 0.5);
  }
  if (lowerLid) {
    ball.model.group(Material.skin, bare);
    ball.oval([0, 0, 0], [rx + 0.6, ry + 0.6, rz + 0.7]);
    ball.trim([0, lowerLid * 4 - ry, 0], [0, 1, 0], 0.6);
  }
}

/** The brows are short and thick, so that a figure 48 px high still shows its mood. */
function brows(h: Part, who: Who, mood: Mood): void {
  const { brows: thick = 1 } = who;
  const { brow: angle = 0, browLift = 0 } = mood;
  if (!thick) return;
  const y = browLift + 8 - (who.headband ? 0.9 : 0);
  h.group(Material.brow);
  for (const k of BOTH)
    h.chain(
      [
        [k * 2.9, y - angle * 1.9, 13.7],
        [k * 6.2, y + 1.3 - Math.abs(angle) * 0.4, 12.4],
        [k * 9.6, y - 0.3 + angle * 1.3, 9.2],
      ],
      [0.95 * thick, 1.3 * thick, 0.6 * thick],
      0.5,
    );
}

function extras(h: Part, who: Who, mood: Mood): void {
  if (who.glasses) {
    h.group(Material.accessory);
    for (const k of BOTH) {
      h.at(k * 6.9, 0, 15.9)
        .turnY(k * 14)
        .turnX(90)
        .ring([0, 0, 0], 5.5, 5.5, 0.62);
      h.cone([k * 12.2, 1.2, 14.2], [k * 15.2, 0.8, 0], 0.6, 0.6);
    }
    const bridge: [number, number, number][] = [
      [-1.6, 1, 16.6],
      [0, 1.9, 16.9],
      [1.6, 1, 16.6],
    ];
    h.chain(bridge, [0.6, 0.6, 0.6]);
  }
  if (who.eyePatch) {
    h.group(Material.lash);
    h.at(5.9, 0.6, 11.6).turnY(12).oval([0, 0, 0], [6, 6.2, 4.4]);
    h.at(0, 4.4, -0.6).turnZ(-16).turnX(-4).ring([0, 0, 0], 14, 15, 0.7);
  }
  if (who.earmuffs) {
    h.group(Material.band);
    h.at(0, -1, -1).turnX(90).ring([0, 0, 0], 18.6, 21.4, 1.9);
    h.trim([0, 0, 0], [0, -1, 0], 0.5);
    h.group(Material.accessory);
    for (const k of BOTH) {
      h.cone([k * 14.6, -1.6, -1], [k * 18.4, -1.6, -1], 6, 5.4, 1);
      h.ball([k * 21.4, -1.6, -1], 2.2, 2);
    }
  }
  if (who.earrings) {
    h.group(Material.band);
    for (const k of BOTH) h.ball([k * 15.8, -7.6, 0.6], 1.7);
  }
  if (mood.tears) {
    h.group(Material.tear);
    for (const k of mood.tears > 1 ? BOTH : BOTH.slice(0, 1))
      h.cone([k * 8.6, -7.2, 12.8], [k * 8.2, -3.8, 13], 2, 0.4);
  }
}
