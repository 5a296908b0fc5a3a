import type { Layer } from '../../scene/layer.ts';
import { Thing } from '../../scene/thing.ts';
import type { Cup } from '../cup.ts';
import { kitColours } from '../rules/kit-colours.ts';
import { type CupState, TEAM } from '../rules/state.ts';

/** Shirts smaller than `SMALL` or larger than `LARGE` have their own pictures. */
const SMALL = 24;
const LARGE = 44;

/**
 * A shirt's group, and its number in this group. Shirts on team buttons have no group, and the number of their team.
 */
export interface ShirtPlace {
  group?: string;
  index?: number;
}

/** A team's home shirt, made of two sprites: this one has the first colour. `pattern` lies over it, in the second. */
class Shirt extends Thing {
  readonly shirtGroup: string;
  readonly shirtIndex: number | undefined;
  private readonly pattern: Thing;
  private worn = '';

  constructor(
    private readonly state: CupState,
    private readonly team: () => number,
    [x, y, size]: readonly [x: number, y: number, size: number],
    { group = '', index }: ShirtPlace,
  ) {
    const end = size < SMALL ? '_small' : size > LARGE ? '_large' : '';
    super(`team_shirt_base${end}`, x, y, { width: size, height: size });
    this.pattern = new Thing(`team_shirt${end}`, x, y, { width: size, height: size });
    this.shirtGroup = group;
    this.shirtIndex = index;
    this.pattern.follows(() => this.follow());
  }

  addTo(layer: Layer): this {
    layer.add(this);
    layer.add(this.pattern);
    this.follow();
    return this;
  }

  /** Shows the colours of another team, until the shirt's own team changes. */
  putOn(team: number): void {
    const { pattern, shirt, second } = kitColours(this.state, this.kitOf(team));
    this.tint = shirt;
    this.pattern.tint = second;
    this.pattern.frame = Math.max(0, pattern - 1);
  }

  private kitOf(team: number): string {
    return String(this.state.teamsArray.at(team, TEAM.home));
  }

  private follow(): void {
    const team = this.team();
    const kit = this.kitOf(team);
    if (kit !== this.worn) {
      this.worn = kit;
      this.putOn(team);
    }
    const { x, y, opacity, visible, zoom, angle } = this;
    Object.assign(this.pattern, { x, y, opacity, visible, zoom, angle });
  }
}

export const putShirt = (
  { state }: Pick<Cup, 'state'>,
  layer: Layer,
  team: () => number,
  place: readonly [x: number, y: number, size: number],
  stands: ShirtPlace = {},
): Thing => new Shirt(state, team, place, stands).addTo(layer);

/** Functions that change the shirts on the current screen. */
export function shirtFunctions(cup: Pick<Cup, 'shown'>) {
  const dress = (team: number, group: string, index: number) => {
    for (const { things } of cup.shown?.layers ?? [])
      for (const one of things)
        if (one instanceof Shirt && one.shirtGroup === group && one.shirtIndex === index) one.putOn(team);
  };
  return {
    shirtAvatarColour: (team: number) => dress(team, '', team),
    shirtCoreAvatarColour(team: number, index: number, group = 'table') {
      console.debug(`groupName: ${group}`);
      dress(team, group, index);
    },
  };
}
