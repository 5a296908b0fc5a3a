// Small tools for the elements of the page. Scripts that the host adds to the page use them.

type Named = string | Element | Document;

const get = (what: Named): Element | Document | null =>
  typeof what === 'string' ? document.getElementById(what) : what;

/** Adds or removes a class name. Without `on` it removes a name that is there, and adds one that isn't. */
function toggleClassName(element: Element | null | undefined, name: string, on?: boolean): void {
  if (!element) return;
  const names = element.className.split(' ').filter(Boolean);
  const others = names.filter((one) => one !== name);
  const adds = on ?? others.length === names.length;
  element.className = (adds ? [...others, name] : others).join(' ');
}

/** The browser's storage. If it is missing or refused, an empty object. */
function storage(): object {
  try {
    return window.localStorage ?? {};
  } catch {
    return {};
  }
}

export const Dom = {
  get,
  getN: (name: Named) => get(name) ?? document.getElementsByName(String(name))[0] ?? null,
  set(what: Named, html: string): void {
    const element = get(what);
    if (element instanceof Element) element.innerHTML = html;
  },
  on: (what: Named, type: string, act: EventListener, capture = false) =>
    get(what)?.addEventListener(type, act, capture),
  un: (what: Named, type: string, act: EventListener, capture = false) =>
    get(what)?.removeEventListener(type, act, capture),
  show(what: Named, display = 'block'): void {
    const element = get(what);
    if (element instanceof HTMLElement) element.style.display = display;
  },
  /** Takes the focus from an element, or from the target of an event. */
  blur(what: Named | Event): void {
    const element = what instanceof Event ? what.target : get(what);
    if (element instanceof HTMLElement) element.blur();
  },
  addClassName: (element: Element | null, name: string) => toggleClassName(element, name, true),
  removeClassName: (element: Element | null, name: string) => toggleClassName(element, name, false),
  toggleClassName,
  storage: storage(),
};

/** Whether the page has one of these properties. */
export const pruefeEigenschaftInWin = (names: readonly string[]): boolean =>
  names.some((name) => typeof (window as unknown as Record<string, unknown>)[name] !== 'undefined');

const PLATFORMS: Record<string, RegExp> = {
  android: /Android/i,
  ios: /iPhone|iPad|iPod/i,
  mobil: /Android|iPhone|iPad|iPod|Mobile/i,
};

/** Whether a text, such as the browser's user agent, names a platform: "android", "ios" or "mobil". */
export const plattformTest = (text: string, pattern: string): boolean => PLATFORMS[pattern]?.test(text) ?? false;
