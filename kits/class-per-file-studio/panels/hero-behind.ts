import { settings } from '../globals.ts';
import { seenArea } from '../sizing.ts';
import { Hero } from '../widgets/Hero.ts';
import type { SlidingPanel } from './SlidingPanel.ts';

const TALLEST = 640;
/** Of the picture's height, the part that is hidden. */
const BEHIND = 0.44;

interface HeroLook {
  image: string;
  /** The panel's upper edge, from its middle. */
  edge: number;
  breath?: number;
}

/** Somebody looks over a panel's upper edge, as large as the window has room above it. */
export function addHeroBehind({ content, layer }: SlidingPanel, { image, edge, breath }: HeroLook): void {
  const room = settings().CANVAS_HEIGHT / 2 + edge - seenArea().top;
  const height = Math.min(TALLEST, 2 * room);
  const hero = new Hero(content, layer.tweens, image, { x: 0, y: edge + BEHIND * height, height }, breath);
  content.addChildAt(hero, 0);
}
