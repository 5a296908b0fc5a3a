import type { Canvas } from '../base/canvas.ts';
import { boot } from './boot.ts';
import { face } from './face.ts';
import { frame } from './frame.ts';
import { head } from './head.ts';
import { render } from './march.ts';
import { Material } from './materials.ts';
import { Model } from './model.ts';
import { paint } from './paint.ts';
import { Part } from './part.ts';
import type { Camera } from './surface.ts';
import type { Mood, Who } from './who.ts';

interface BigHead {
  who: Who;
  mood?: Mood;
  /** Height of the skull; the picture is 1.9 times as wide and 2.1 times as high. */
  px?: number;
  /** Degrees by which the boot swings forward, 0 = hanging. */
  swing?: number;
  yaw?: number;
}

/** An arcade player: one big head and one boot on an invisible leg. */
export function bigHead({ who, mood = {}, px = 50, swing = 0, yaw = 38 }: BigHead): Canvas {
  const fine = px < 90 ? 5 : 3;
  const width = Math.ceil(px * 1.9);
  const height = Math.ceil(px * 2.1);
  const model = new Model();
  head(new Part(model, frame()).turnY(yaw), who, mood);
  const swung = Math.sin((Math.abs(swing) * Math.PI) / 180);
  const hip = new Part(model, frame([(swing > 0 ? 5 * swung : 0) - 1, -11 - 2 * swung, 2]));
  const ankle = hip
    .turnY(78)
    .turnX(-swing)
    .at(0, -13.5 - 3 * swung, 0);
  boot(new Part(model, ankle.frame, 0.98, -1), 0, px > 80);
  model.group(Material.sock, () => [0, 0.5, 0]);
  ankle.drum([0, 1, -0.6], [0, 5.2, -0.6], 4.6, 5, 0.9);
  model.group(Material.sock, () => [0, 0, 0]);
  ankle.drum([0, 4.2, -0.6], [0, 6.8, -0.6], 5.5, 5.5, 1.1);
  const camera: Camera = { pitch: -4, at: [2, -1, 0], scale: (px / 33) * fine };
  const surface = render(model, width * fine, height * fine, camera, { reach: 7, coarse: fine });
  return paint(surface, who, {
    fine,
    line: Math.max(1.2, px / 42),
    innerLine: Math.max(0.6, px / 85),
    step: 3,
    face: face(who, mood),
  });
}
