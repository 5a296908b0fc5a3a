import type { Thinker } from '../../../platform/thinker.ts';

/** Thinks beside the picture. Its answer waits until the board asks for it: the game may stand still meanwhile. */
export class Opponent<Question, Answer> {
  /** What it was asked last; null when nobody waits for it. */
  private asked: { answer: Answer | null } | null = null;

  constructor(private readonly thinker: Pick<Thinker<Question, Answer>, 'ask' | 'drop'>) {}

  get isThinking(): boolean {
    return this.asked !== null;
  }

  ask(question: Question): void {
    const asked: { answer: Answer | null } = { answer: null };
    this.asked = asked;
    void this.thinker.ask(question).then((answer) => {
      asked.answer = answer;
    });
  }

  /** The answer, once; null while there is none. */
  takeAnswer(): Answer | null {
    const answer = this.asked?.answer ?? null;
    if (answer !== null) this.asked = null;
    return answer;
  }

  /** The position that it thinks about has gone. */
  forget(): void {
    this.asked = null;
    this.thinker.drop();
  }
}
