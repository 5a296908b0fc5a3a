import type { Thinker } from '../../../platform/thinker.ts';

/** Thinks beside the picture. Its answer waits until the board asks for it: the game may stand still meanwhile. */
export class Opponent<Question, Answer> {
  /** What it was asked last; null when nobody waits for it. */
  private asked: { question: string; answer: Answer | null } | null = null;

  constructor(private readonly thinker: Pick<Thinker<Question, Answer>, 'ask' | 'drop'>) {}

  /** The answer, once; null while there is none. Another question than the last one drops that. */
  answerTo(question: Question): Answer | null {
    const text = JSON.stringify(question);
    if (this.asked?.question !== text) this.ask(question, text);
    const answer = this.asked?.answer ?? null;
    if (answer !== null) this.asked = null;
    return answer;
  }

  /** The position that it thinks about has gone. */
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
