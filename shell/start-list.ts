/** Scripts (by their paths) and functions, to be loaded and called one after another. */
export type StartList = readonly (string | (() => void))[];

/** Adds a script element and waits until the script has run. If it can't be loaded, it is requested again. */
export function loadScript(path: string): Promise<void> {
  return new Promise((done) => {
    const ask = () => {
      const script = document.createElement('script');
      script.src = path;
      script.onload = () => done();
      script.onerror = () => setTimeout(ask, 1000);
      document.head.appendChild(script);
    };
    ask();
  });
}

/** Runs a page's start list: each function once the scripts before it have run. */
export async function runStartList(list: StartList | undefined): Promise<void> {
  for (const entry of list ?? []) {
    if (typeof entry === 'function') entry();
    else await loadScript(entry);
  }
}
