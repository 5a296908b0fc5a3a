interface HostPage {
  qorvela?: { localStorage?: Storage; sessionStorage?: Storage };
}

/** If the host provides no storage, the page gets the web view's own, under the host's name. */
export function provideHostObjects(page: HostPage): void {
  for (const name of ['localStorage', 'sessionStorage'] as const)
    try {
      page.qorvela ??= {};
      page.qorvela[name] ??= window[name];
    } catch {
      // The web view has blocked its storage. Texts are kept only while the page is open.
    }
}
