import { settings } from '../globals.ts';
import { seenArea } from '../sizing.ts';
import { Hero } from '../widgets/Hero.ts';
import type { SlidingPanel } from './SlidingPanel.ts';

const TALLEST = 640;
/** Part of the picture's height that is hidden behind the panel. */
const BEHIND = 0.44;

interface HeroLook {
  image: string;
  /** y of the panel's upper edge, relative to its centre. */
  edge: number;
  breath?: number;
}

/** Adds a person who looks over a panel's upper edge, as large as the space above the panel allows. */
export function addHeroBehind({ content, layer }: SlidingPanel, { image, edge, breath }: HeroLook): void {
  const room = settings().CANVAS_HEIGHT / 2 + edge - seenArea().top;
  const height = Math.min(TALLEST, 2 * room);
  const hero = new Hero(content, layer.tweens, image, { x: 0, y: edge + BEHIND * height, height }, breath);
  content.addChildAt(hero, 0);
}
