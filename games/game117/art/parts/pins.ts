import {
  circle,
  drawing,
  ellipse,
  ICONS,
  type Icon,
  moved,
  type Paper,
  polygon,
  soften,
  solid,
  TONES,
  type Tone,
  union,
} from '../../../../art/ui/index.ts';

// Pins of the map. Their tips point at the road. Near the upper edge of the map, the pins hang below the road, and only
// their icons stay upright.

interface PinLook {
  tone: Tone;
  icon: Icon;
  /** How far the picture continues below the pin's tip. A ring on the road needs this room. */
  below: number;
}
const PINS: Record<'closed' | 'next' | 'done', PinLook> = {
  closed: { tone: TONES.grey, icon: ICONS.lock, below: 7 },
  next: { tone: TONES.amber, icon: ICONS.play, below: 20 },
  done: { tone: TONES.green, icon: ICONS.check, below: 9 },
};
export type Pin = keyof typeof PINS;

export function pin(name: Pin, hanging: boolean, [w, h]: readonly [w: number, h: number]) {
  const { tone, icon: sign, below } = PINS[name];
  const { light, face, low, wall, deep } = tone;
  const r = w / 2 - 4;
  return drawing(w, h, paint);

  function paint(paper: Paper): void {
    const way = hanging ? -1 : 1;
    const head = way * (r + 4 - h / 2);
    const foot = head + way * (h - below - r - 4);
    const spot = paper.at([w / 2, h / 2]);
    // A ring that lies flat on the road.
    for (const [size, colour] of [
      [0.62, 'rgba(26,29,66,.45)'],
      [0.46, '#ffffff'],
      [0.3, face],
    ] as const) {
      spot.fillStyle = colour;
      spot.fill(ellipse(0, foot - way * 2, r * size, r * size * 0.5));
    }
    const point = polygon([
      [-r * 0.72, head + way * r * 0.5],
      [r * 0.72, head + way * r * 0.5],
      [0, foot - way * 2],
    ]);
    const shape = soften(union(circle(0, head, r), point), 2);
    solid(paper, shape, {
      at: [w / 2, h / 2],
      fill: [light, face, low],
      wall,
      depth: r * 0.08,
      inkWidth: r * 0.09,
      edge: r * 0.3,
      high: 0.7,
      shadow: 0.2,
    });
    solid(paper, circle(0, 0, r * 0.7), {
      at: [w / 2, h / 2 + head],
      fill: [wall, deep],
      inkWidth: 0,
      edge: 2,
      shadow: 0,
    });
    solid(paper, moved(sign(), 0, 0, r / 82), {
      at: [w / 2, h / 2 + head],
      fill: ['#FFFFFF', '#FFF0CF'],
      inkWidth: 0,
      depth: r * 0.06,
      wall: deep,
      edge: r * 0.08,
      shadow: 0,
    });
  }
}
