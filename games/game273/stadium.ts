import type { Services } from '../../kits/event-sheet/services.ts';
import { type Area, TALL, WIDE } from './views.ts';

/** A picture of the stadium: what it shows, and what is added to the names of its files. */
interface View {
  area: Area;
  ending: string;
}

const tall: View = { area: TALL, ending: '' };
const wide: View = { area: WIDE, ending: '-wide' };

/** By day and by night, for upright and for wide windows: each pair is loaded when a window first needs it. */
export class Stadium {
  private readonly loading = new Map<View, Promise<void>>();
  private readonly loaded = new Set<View>();
  private shown = tall;

  constructor(private readonly services: Pick<Services, 'pictures' | 'refresh'>) {}

  /** The best that is there now. */
  viewFor(seen: { w: number }): View {
    const wanted = wantedFor(seen);
    if (this.loaded.has(wanted)) this.shown = wanted;
    else void this.load(seen);
    return this.shown;
  }

  load(seen: { w: number }): Promise<void> {
    const view = wantedFor(seen);
    const known = this.loading.get(view);
    if (known) return known;
    const { pictures, refresh } = this.services;
    const names = ['bg', 'nightsky'].map((name) => name + view.ending);
    const loads = names.map((name) => pictures.loadPicture(name, `images/${name}.webp`));
    const loading = Promise.all(loads).then(() => {
      // One that can't be had leaves the other in its place.
      if (names.every((name) => pictures.frames(name).length > 0)) this.loaded.add(view);
      refresh();
    });
    this.loading.set(view, loading);
    return loading;
  }
}

const wantedFor = ({ w }: { w: number }) => (w > TALL.w * 1.05 ? wide : tall);
