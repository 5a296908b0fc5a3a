import type { Thinker } from '../../../platform/thinker.ts';

/**
 * The computer player, which thinks in the background. It keeps its answer until the board asks for it, because the
 * game may be paused.
 */
export class Opponent<Question, Answer> {
  /** The last question, and its answer once there is one. Null if nothing waits for an answer. */
  private asked: { question: string; answer: Answer | null } | null = null;

  constructor(private readonly thinker: Pick<Thinker<Question, Answer>, 'ask' | 'drop'>) {}

  /** Returns the answer once, or null while there is none. A new question replaces the last one. */
  answerTo(question: Question): Answer | null {
    const text = JSON.stringify(question);
    if (this.asked?.question !== text) this.ask(question, text);
    const answer = this.asked?.answer ?? null;
    if (answer !== null) this.asked = null;
    return answer;
  }

  /** Stops the search, because the position has changed. */
  forget(): void {
    this.asked = null;
    this.thinker.drop();
  }

  private ask(question: Question, text: string): void {
    const asked: { question: string; answer: Answer | null } = { question: text, answer: null };
    this.asked = asked;
    void this.thinker.ask(question).then((answer) => {
      asked.answer = answer;
    });
  }
}
