export interface Size {
  width: number;
  height: number;
}

/** An object that the host may provide: it knows the view's size better than the page does. */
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
    // Use the window's size instead.
  }
  return { width: window.innerWidth, height: window.innerHeight };
}

const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of [...listeners]) listener();
};
let told: Partial<SizeBridge> | undefined;

/**
 * Some web views know their size only some time after they open or turn, and send no event then. So the size is checked
 * again after these milliseconds.
 */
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
    // The host keeps only the last function that it is given, so one function calls all listeners.
    const host = bridge();
    if (host === told) return;
    told = host;
    host?.setResFunction?.(tell);
  } catch {
    // The window's resize event is enough.
  }
}
