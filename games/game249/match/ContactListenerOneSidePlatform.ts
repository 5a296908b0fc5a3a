import type { Contact, Fixture } from 'planck';

/** Receives the contacts between bodies. It must only record them, because bodies can't be changed during a step. */
export interface ContactHearer {
  /** Called when this player touches the ground. */
  playerHitting(index: number): void;
  /**
   * Called when the ball touches something. `kind` is the kind of the touched body, and `index` the player whose head
   * or leg it is.
   */
  ballHitSomething(kind: string, index: string): void;
}

/** The first four letters of a body's tag are its kind. The seventh character is the player. */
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
