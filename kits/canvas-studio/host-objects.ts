interface HostPage {
  qorvela?: { localStorage?: Storage; sessionStorage?: Storage };
}

/** Where the host has brought no stores, the web view's own stand on the page under the host's name. */
export function provideHostObjects(page: HostPage): void {
  for (const name of ['localStorage', 'sessionStorage'] as const)
    try {
      page.qorvela ??= {};
      page.qorvela[name] ??= window[name];
    } catch {
      // The web view refuses it: texts are kept for as long as the page is open.
    }
}
