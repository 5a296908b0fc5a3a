/**
 * Runs in the page before the game: game time passes only when `passTime` is called. Timers go on, because files are
 * loaded in real time. On plain canvases that the player sees, only the last frame of a wait is drawn: without a
 * graphics card, drawing takes most of the time.
 */
export function holdTime(): void {
  const soon = window.setTimeout.bind(window);
  // With other players, time runs at most 8 times as fast. Otherwise the room server would remove the player for
  // sending too many messages.
  const fastest = (window as { roomServer?: string }).roomServer ? 8 : Number.POSITIVE_INFINITY;
  let now = performance.now();
  let last = 0;
  const asked = new Map<number, FrameRequestCallback>();
  let isSeen = true;
  const drawing = CanvasRenderingContext2D.prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  for (const name of ['clearRect', 'drawImage', 'fill', 'fillRect', 'fillText', 'stroke', 'strokeRect', 'strokeText']) {
    const draw = drawing[name]!;
    drawing[name] = function (this: CanvasRenderingContext2D, ...values) {
      if (isSeen || !this.canvas.isConnected) draw.apply(this, values);
    };
  }

  performance.now = () => now;
  Object.defineProperty(Event.prototype, 'timeStamp', { get: () => now });
  window.requestAnimationFrame = (callback) => {
    asked.set(++last, callback);
    return last;
  };
  window.cancelAnimationFrame = (id) => void asked.delete(id);

  function deal(seconds: number): void {
    now += seconds * 1000;
    // Callbacks that are requested now belong to the next frame; cancelled ones aren't called.
    for (const id of [...asked.keys()]) {
      const callback = asked.get(id);
      asked.delete(id);
      try {
        callback?.(now);
      } catch (error) {
        soon(() => {
          throw error;
        });
      }
    }
  }

  Object.assign(window, {
    /**
     * Lets this many seconds pass, in frames of `frame` seconds, or fewer if `isTrue` becomes true. While a screen
     * waits for its files, which come in real time, the time doesn't count.
     */
    async passTime(seconds: number, frame: number, isTrue = () => false): Promise<void> {
      const latest = Date.now() + 20_000;
      const isWaiting = () => document.getElementById('waiting-sign') !== null && Date.now() < latest;
      for (let left = seconds; left > 1e-6 && !isTrue(); left -= isWaiting() ? 0 : frame) {
        isSeen = left <= frame;
        deal(Math.min(frame, left));
        await new Promise((done) => soon(done, (1000 * frame) / fastest));
      }
      isSeen = true;
    },
  });
}
