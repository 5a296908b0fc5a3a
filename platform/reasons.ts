/**
 * Why something stands still or is silent. It goes on only when no reason is left, so that a page that becomes
 * visible again doesn't undo the host's pause, nor either of them the player's own.
 */
export class Reasons<Name extends string = string> {
  private readonly names = new Set<Name>();
  private readonly watchers: ((any: boolean) => void)[] = [];

  get any(): boolean {
    return this.names.size > 0;
  }

  /** Whether a reason other than this one is left. */
  anyBut(name: Name): boolean {
    return this.names.size > (this.names.has(name) ? 1 : 0);
  }

  has(name: Name): boolean {
    return this.names.has(name);
  }

  add(name: Name): void {
    this.set(name, true);
  }

  remove(name: Name): void {
    this.set(name, false);
  }

  set(name: Name, on: boolean): void {
    if (this.names.has(name) === on) return;
    if (on) this.names.add(name);
    else this.names.delete(name);
    for (const watcher of this.watchers) watcher(this.any);
  }

  /** Calls `watcher` each time a reason comes or goes. */
  watch(watcher: (any: boolean) => void): void {
    this.watchers.push(watcher);
  }
}

/** Keeps the reason 'hidden' while the page can't be seen, or a picture on it is gone because the graphics card failed. */
export function watchHiddenPage(reasons: Pick<Reasons<'hidden'>, 'set'>): void {
  const gone = new Set<EventTarget | null>();
  const look = () => reasons.set('hidden', document.hidden || gone.size > 0);
  document.addEventListener('visibilitychange', look);
  // Only the canvas is told, and whoever listens on the way there.
  const hear = (name: string, tell: (canvas: EventTarget | null) => unknown) =>
    document.addEventListener(
      name,
      ({ target }) => {
        tell(target);
        look();
      },
      true,
    );
  hear('webglcontextlost', (canvas) => gone.add(canvas));
  hear('webglcontextrestored', (canvas) => gone.delete(canvas));
  look();
}
