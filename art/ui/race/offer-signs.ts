const SIGN = { inkWidth: 4, depth: 4, edge: 6, shadow: 0 } as const;

/** Styles of the icons on shop buttons. `LOCKED`: the player can't afford the item. `OWNED`: the player has it. */
export const LOCKED = { ...SIGN, fill: ['#FFFFFF', '#D6DCE8'], wall: '#657089' } as const;
export const OWNED = { ...SIGN, fill: ['#B9F58A', '#4FC03A'], wall: '#1C7A3C' } as const;
