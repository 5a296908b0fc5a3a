export interface Size {
  width: number;
  height: number;
}

/** The host's size bridge: it knows the view better than the page does, where it is there. */
interface SizeBridge {
  getCurSize(): Size;
  setResFunction(listener: () => void): void;
}

const bridge = () => (window as unknown as { iOSjs?: Partial<SizeBridge> }).iOSjs;

/** The size of the game's view in page pixels. */
export function windowSize(): Size {
  try {
    const size = bridge()?.getCurSize?.();
    if (size && size.width > 0 && size.height > 0) return { width: size.width, height: size.height };
  } catch {
    // The window is measured instead.
  }
  return { width: window.innerWidth, height: window.innerHeight };
}

const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of [...listeners]) listener();
};
let told: Partial<SizeBridge> | undefined;

/** Some web views know their size only a while after they open or turn, and don't tell: in so long it is looked again. */
const SETTLED = [500, 2000];
let seen: string | undefined;
const measure = () => `${window.innerWidth} ${window.innerHeight}`;
const lookAgain = () => {
  seen = measure();
  for (const wait of SETTLED) setTimeout(() => seen === measure() || window.dispatchEvent(new Event('resize')), wait);
};

/** Calls `listener` after each change of the view's size. */
export function onWindowSize(listener: () => void): void {
  if (seen === undefined) lookAgain();
  window.addEventListener('resize', lookAgain);
  window.addEventListener('resize', listener);
  listeners.add(listener);
  try {
    // The host keeps one function: the last that it is given.
    const host = bridge();
    if (host === told) return;
    told = host;
    host?.setResFunction?.(tell);
  } catch {
    // The window's own event serves.
  }
}
