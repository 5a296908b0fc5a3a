const SIGN = { inkWidth: 4, depth: 4, edge: 6, shadow: 0 } as const;

/** How signs on the buttons of a shop look: for what the money is short, and for what the player has. */
export const LOCKED = { ...SIGN, fill: ['#FFFFFF', '#D6DCE8'], wall: '#657089' } as const;
export const OWNED = { ...SIGN, fill: ['#B9F58A', '#4FC03A'], wall: '#1C7A3C' } as const;
