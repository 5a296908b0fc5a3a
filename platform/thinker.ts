/**
 * A long computation: it yields every now and then, at the latest after some hundred steps, and returns its answer.
 * Question and answer are plain data.
 */
export type Think<Question, Answer> = (question: Question) => Generator<void, Answer>;

/** Milliseconds that a slice may take from a frame, where the page itself has to think. */
const SLICE = 4;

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
      const onPage = () => {
        this.refused = true;
        this.worker = null;
        if (this.settle === settle) this.thinkOnPage(question, settle);
      };
      try {
        if (this.refused) throw new Error('no workers here');
        this.worker ??= new Worker(this.script);
        this.worker.onmessage = ({ data }) => settle(data as Answer);
        // Its script can't be had, or has failed.
        this.worker.onerror = (event) => {
          event.preventDefault();
          onPage();
        };
        this.worker.postMessage(question);
      } catch {
        onPage();
      }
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
  worker.onmessage = ({ data }) => worker.postMessage(atOnce(think(data as Question)));
}

/** Thinks to the end without a pause, for workers and tests. */
export function atOnce<Answer>(thoughts: Generator<void, Answer>): Answer {
  for (;;) {
    const { done, value } = thoughts.next();
    if (done) return value;
  }
}
