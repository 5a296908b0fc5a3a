import type { Services } from '../../kits/event-sheet/services.ts';

/** A picture of the ground: the name of its file, and how many units around the middle of the screen it shows. */
export interface View {
  name: string;
  width: number;
  height: number;
}

export const TALL: View = { name: 'field', width: 640, height: 1060 };
export const WIDE: View = { name: 'wide', width: 1760, height: 820 };

/** The ground in two pictures, for upright and for wide windows. Each is loaded when a window first needs it. */
export class Ground {
  private readonly loading = new Map<View, Promise<void>>();
  private shown = TALL;

  constructor(private readonly services: Pick<Services, 'pictures'>) {}

  /** Returns the picture for this window. While it is loading, returns the last picture. */
  viewFor(seen: { w: number }): View {
    const wanted = wantedFor(seen);
    void this.load(seen);
    if (this.services.pictures.frames(wanted.name).length > 0) this.shown = wanted;
    return this.shown;
  }

  load(seen: { w: number }): Promise<void> {
    const view = wantedFor(seen);
    const known = this.loading.get(view) ?? this.services.pictures.loadPicture(view.name, `images/${view.name}.webp`);
    this.loading.set(view, known);
    return known;
  }
}

const wantedFor = ({ w }: { w: number }) => (w > TALL.width ? WIDE : TALL);
