/**
 * A long computation: it yields every now and then, at the latest after some hundred steps, and returns its answer.
 * Question and answer are plain data.
 */
type Think<Question, Answer> = (question: Question) => Generator<void, Answer>;

/** Milliseconds that a slice may take from a frame, where the page itself has to think. */
const SLICE = 4;

/** Seconds that a worker's script may take to arrive. */
const ARRIVAL = 5;

/** What a worker says: that it is there, then its answers. */
type Said<Answer> = { answer: Answer } | 'ready';

/** Thinks beside the picture: in a worker, or on the page in short slices where the web view refuses workers. */
export class Thinker<Question, Answer> {
  private worker: Worker | null = null;
  private refused = typeof Worker === 'undefined';
  /** Ends the question that is being thought about, with its answer or without. */
  private settle: ((answer: Answer | null) => void) | null = null;

  /** `script` is the worker's address beside the page; it answers by the same `think`, with `answerQuestions`. */
  constructor(
    private readonly script: string,
    private readonly think: Think<Question, Answer>,
  ) {}

  /** The answer; null when it has been dropped. A new question drops the one before. */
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

  /** Nobody wants the answer any more. */
  drop(): void {
    if (!this.settle) return;
    // A worker hears nothing while it thinks.
    this.worker?.terminate();
    this.worker = null;
    this.settle(null);
  }

  /** Whether there is a worker to ask. Should its script fail or not arrive, the page thinks from then on. */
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

/** What a worker's script does: it answers each question that a `Thinker` sends. */
export function answerQuestions<Question, Answer>(think: Think<Question, Answer>): void {
  const worker = globalThis as unknown as Pick<Worker, 'postMessage' | 'onmessage'>;
  const say = (said: Said<Answer>) => worker.postMessage(said);
  worker.onmessage = ({ data }) => say({ answer: atOnce(think(data as Question)) });
  say('ready');
}

/** Thinks to the end without a pause, for workers and tests. */
export function atOnce<Answer>(thoughts: Generator<void, Answer>): Answer {
  for (;;) {
    const { done, value } = thoughts.next();
    if (done) return value;
  }
}
