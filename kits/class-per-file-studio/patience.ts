/** What a file gives, or nothing when it has not answered after so long: then the game goes on without it. */
export function inTime<T>(loading: Promise<T>, seconds: number): Promise<T | undefined> {
  return new Promise((done) => {
    const timer = setTimeout(() => done(undefined), seconds * 1000);
    void loading.then((loaded) => {
      clearTimeout(timer);
      done(loaded);
    });
  });
}
