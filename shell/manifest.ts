import type { SdkPage } from './sdk-pages.ts';

/** A page that starts its game itself, without the distribution SDK's start list. */
export interface OwnPage {
  kind: 'own';
  title: string;
  viewport: string;
  /** Further elements of its head, as HTML: icons and settings for a phone's home screen. */
  head?: string;
  /** Styles, as CSS text. */
  style?: string;
  /** The page's elements, as HTML. */
  body: string;
  /** The page's own script. It runs when the document is ready and the bundle is loaded. */
  ready: string;
}

/** What pages, builder, host and tests need to know about a game. */
export interface Manifest {
  /** Name of the game's folder. `findGames` adds it. */
  folder: string;
  /** Name in the list of games. */
  name: string;
  /** How players should hold the device. */
  orientation: 'portrait' | 'landscape' | 'any';
  page: SdkPage | OwnPage;
  /** Not released: listed among the examples, and left out of `dist/`. */
  unfinished?: boolean;
}

export const manifest = (m: Omit<Manifest, 'folder'>) => m;
