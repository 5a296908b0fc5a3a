/**
 * The reasons why something is paused or silent. It resumes only when no reason is left: a page that becomes visible
 * again doesn't end the host's pause or the player's own.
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

  /** Calls `watcher` each time a reason is added or removed. */
  watch(watcher: (any: boolean) => void): void {
    this.watchers.push(watcher);
  }
}

/** Sets the reason 'hidden' while the page is hidden or a canvas has lost its graphics context. */
export function watchHiddenPage(reasons: Pick<Reasons<'hidden'>, 'set'>): void {
  const gone = new Set<EventTarget | null>();
  const look = () => reasons.set('hidden', document.hidden || gone.size > 0);
  document.addEventListener('visibilitychange', look);
  // These events don't bubble, so listen in the capture phase.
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
