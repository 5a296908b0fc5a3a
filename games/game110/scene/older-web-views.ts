/**
 * Older web views lack two things by which the drawing library forgets what nobody needs any more. Without them it
 * keeps all, which is little here: the hall is built once.
 */
export function fillWhatIsMissing(): void {
  const page = globalThis as unknown as Record<string, unknown>;
  page.WeakRef ??= class {
    constructor(private readonly held: object) {}
    deref(): object {
      return this.held;
    }
  };
  page.FinalizationRegistry ??= class {
    register(): void {}
    unregister(): void {}
  };
}
