/**
 * A long computation, written as a generator: it yields often, at least every few hundred steps, and returns the
 * answer. Question and answer are plain data.
 */
type Think<Question, Answer> = (question: Question) => Generator<void, Answer>;

/** Milliseconds of each slice, when the computation runs on the page. */
const SLICE = 4;

/** Seconds to wait for the worker's script. */
const ARRIVAL = 5;

/** Messages of the worker: first 'ready', then answers. */
type Said<Answer> = { answer: Answer } | 'ready';

/** Runs long computations without stopping the game: in a worker, or in short slices on the page if there is none. */
export class Thinker<Question, Answer> {
  private worker: Worker | null = null;
  private refused = typeof Worker === 'undefined';
  /** Settles the current question, with its answer or with null. */
  private settle: ((answer: Answer | null) => void) | null = null;

  /** `script`: address of the worker's script, which calls `answerQuestions` with the same `think`. */
  constructor(
    private readonly script: string,
    private readonly think: Think<Question, Answer>,
  ) {}

  /** The answer, or null if the question was dropped. A new question drops the one before. */
  ask(question: Question): Promise<Answer | null> {
    this.drop();
    return new Promise((give) => {
      const settle = (answer: Answer | null) => {
        if (this.settle !== settle) return;
        this.settle = null;
        give(answer);
      };
      this.settle = settle;
      if (this.refused || !this.askWorker(question, settle)) this.thinkOnPage(question, settle);
    });
  }

  /** Drops the current question: its answer is no longer needed. */
  drop(): void {
    if (!this.settle) return;
    // A busy worker receives no messages, so it has to be terminated.
    this.worker?.terminate();
    this.worker = null;
    this.settle(null);
  }

  /**
   * Asks the worker; returns false if there is none. If its script fails or doesn't arrive, the page computes the
   * answer, and all later ones.
   */
  private askWorker(question: Question, settle: (answer: Answer) => void): boolean {
    let unheard: ReturnType<typeof setTimeout> | undefined;
    try {
      const worker = this.worker ?? new Worker(this.script);
      const fail = () => {
        clearTimeout(unheard);
        if (this.worker !== worker) return;
        worker.terminate();
        this.worker = null;
        this.refused = true;
        this.thinkOnPage(question, settle);
      };
      if (!this.worker) unheard = setTimeout(fail, ARRIVAL * 1000);
      this.worker = worker;
      worker.onmessage = ({ data }: MessageEvent<Said<Answer>>) => {
        clearTimeout(unheard);
        if (data !== 'ready') settle(data.answer);
      };
      worker.onerror = (event) => {
        event.preventDefault();
        fail();
      };
      worker.postMessage(question);
      return true;
    } catch {
      return false;
    }
  }

  private thinkOnPage(question: Question, settle: (answer: Answer) => void): void {
    const thoughts = this.think(question);
    const slice = () => {
      if (this.settle !== settle) return;
      const end = performance.now() + SLICE;
      do {
        const { done, value } = thoughts.next();
        if (done) return settle(value);
      } while (performance.now() < end);
      setTimeout(slice);
    };
    setTimeout(slice);
  }
}

/** For the worker's script: answers each question from a `Thinker`. */
export function answerQuestions<Question, Answer>(think: Think<Question, Answer>): void {
  const worker = globalThis as unknown as Pick<Worker, 'postMessage' | 'onmessage'>;
  const say = (said: Said<Answer>) => worker.postMessage(said);
  worker.onmessage = ({ data }) => say({ answer: atOnce(think(data as Question)) });
  say('ready');
}

/** Runs a computation to its end without a pause, for workers and tests. */
export function atOnce<Answer>(thoughts: Generator<void, Answer>): Answer {
  for (;;) {
    const { done, value } = thoughts.next();
    if (done) return value;
  }
}
