import type { Contact, Fixture } from 'planck';

/** What the match hears of its bodies. It only takes notes: bodies can't be changed while the world steps. */
export interface ContactHearer {
  /** This player stands on the ground. */
  playerHitting(index: number): void;
  /** The ball has touched something: its kind, and the player whose head or leg it is. */
  ballHitSomething(kind: string, index: string): void;
}

/** The first four letters of a body's tag tell its kind, the seventh sign the player. */
function read(fixture: Fixture): { kind: string; index: string } {
  const tag = String(fixture.getBody().getUserData() ?? '');
  return { kind: tag.slice(0, 4), index: tag.charAt(6) };
}

export class ContactListenerOneSidePlatform {
  constructor(private readonly myWorld: ContactHearer) {}

  beginContact(contact: Contact): void {
    const [a, b] = [read(contact.getFixtureA()), read(contact.getFixtureB())];
    // Only the ground lets a player jump again.
    if (a.kind === 'PLAY' && b.kind === 'GROU') this.myWorld.playerHitting(Number(a.index));
    else if (b.kind === 'PLAY' && a.kind === 'GROU') this.myWorld.playerHitting(Number(b.index));
    if (a.kind === 'BALL') this.myWorld.ballHitSomething(b.kind, b.index);
    else if (b.kind === 'BALL') this.myWorld.ballHitSomething(a.kind, a.index);
  }
}
