// A minimal game that its page starts after two seconds, whatever the host does.
Object.assign(window, {
  started: 0,
  Spiel_Init() {
    (window as unknown as { started: number }).started++;
    Object.assign(window, { startedAt: performance.now() });
  },
});
