/** Settings of the SDK's stand-in, read from the page's address so that a link or a test can set them. */
export interface HostSettings {
  /** Adverts are shown ('show'), don't exist ('none'), fail after a moment ('fail') or never answer ('hang'). */
  ads: 'show' | 'none' | 'fail' | 'hang';
  /** Seconds that an advert covers the game. */
  adSeconds: number;
  language: string;
  /** The orientation that the host reports; empty for the real one. */
  orientation: string;
  /** Address of a more-games picture; empty for none. */
  moreGames: string;
  /** Whether the host offers its size bridge. */
  sizeBridge: boolean;
  /** Whether the host keeps records apart from the web view's own storage. */
  ownStore: boolean;
}

export function readSettings(address: string): HostSettings {
  const query = new URL(address).searchParams;
  const ads = query.get('ads') as HostSettings['ads'];
  return {
    ads: ['show', 'none', 'fail', 'hang'].includes(ads) ? ads : 'show',
    adSeconds: Number(query.get('adSeconds') ?? 1.2),
    language: query.get('language') ?? 'en',
    orientation: query.get('orientation') ?? '',
    moreGames: query.get('moreGames') ?? '',
    sizeBridge: query.has('sizeBridge'),
    ownStore: query.has('ownStore'),
  };
}
