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
  /** Script of the page, run once the document is ready and the bundle defined. */
  ready: string;
}

/** What pages, builder, host and tests know of a game. */
export interface Manifest {
  folder: string;
  /** What the list of games calls it. */
  name: string;
  /** How the game wants to be held. */
  orientation: 'portrait' | 'landscape' | 'any';
  page: SdkPage | OwnPage;
  /** Not in the collection's list yet, nor in what is released. */
  unfinished?: boolean;
}

export const manifest = (m: Manifest): Manifest => m;
