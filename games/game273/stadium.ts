import type { Services } from '../../kits/event-sheet/services.ts';
import { type Area, TALL, WIDE } from './views.ts';

/** A view of the stadium: the area that its pictures show, and what is added to their file names. */
interface View {
  area: Area;
  ending: string;
}

const tall: View = { area: TALL, ending: '' };
const wide: View = { area: WIDE, ending: '-wide' };

/** Pictures of the stadium by day and by night, for upright and for wide windows. Each pair is loaded when needed. */
export class Stadium {
  private readonly loading = new Map<View, Promise<void>>();
  private readonly loaded = new Set<View>();
  private shown = tall;

  constructor(private readonly services: Pick<Services, 'pictures' | 'refresh'>) {}

  /** Returns the view for this window. While its pictures are loading, returns the last view. */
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
      // If a picture can't be loaded, the last view stays.
      if (names.every((name) => pictures.frames(name).length > 0)) this.loaded.add(view);
      refresh();
    });
    this.loading.set(view, loading);
    return loading;
  }
}

const wantedFor = ({ w }: { w: number }) => (w > TALL.w * 1.05 ? wide : tall);
