/** Who controls a player: a person at this device, the computer, or a person at another device. */
type Who = 'person' | 'computer' | 'remote';

export interface Mode {
  /** In the order of the player numbers. Players 1 and 3 are blue, 2 and 4 are red. */
  players: readonly Who[];
  tiny?: boolean;
  /** The computer always plays at the same level, and the match doesn't count for the ladder of rivals. */
  friendly?: boolean;
}

/** Whether a person plays alone against the rivals of the ladder. */
export const isSolo = ({ players, friendly = false }: Mode): boolean =>
  !friendly && players.length === 2 && players.includes('person') && players.includes('computer');

const online = (count: 2 | 4, own: number): Mode => ({
  players: Array.from({ length: count }, (_, i) => (i + 1 === own ? 'person' : 'remote')),
});

/** The matches by `game_state`. All other states are menus. */
export const MODES: Readonly<Record<number, Mode>> = {
  1: { players: ['person', 'computer'] },
  2: { players: ['person', 'person'] },
  4: { players: ['person', 'computer'] },
  4.5: { players: ['person', 'computer'] },
  5: { players: ['computer', 'computer'], friendly: true },
  6: { players: ['person', 'computer'], tiny: true },
  7: { players: ['person', 'computer', 'computer', 'computer'], friendly: true },
  8: { players: ['person', 'computer', 'person', 'computer'], friendly: true },
  9: { players: ['person', 'person', 'person', 'person'] },
  12: online(2, 1),
  13: online(2, 2),
  14: online(4, 1),
  15: online(4, 2),
  16: online(4, 3),
  17: online(4, 4),
  12.5: { players: ['person', 'computer'] },
  13.5: { players: ['computer', 'person'] },
};

/** The states to which the buttons of both menus lead, by the number of the button's picture. */
export const MAIN_CHOICES: Readonly<Record<number, number>> = { 0: 1, 1: 2, 2: 7, 3: 8, 4: 9, 5: 6, 6: 5, 7: 10 };
export const ONLINE_CHOICES: Readonly<Record<number, { state: number; friends: number }>> = {
  9: { state: 11, friends: 0 },
  10: { state: 11.5, friends: 0 },
  13: { state: 11, friends: 1 },
  14: { state: 11, friends: 2 },
};

export const ONLINE_MENU = 10;
/** States that search for other players: for a match of two, and of four. */
export const SEARCHES: readonly number[] = [11, 11.5];
/**
 * States in which a computer plays instead of another device's player, because nobody was found or the other player has
 * left. This device's player is number 1 in the first state and number 2 in the second.
 */
export const STAND_INS = [12.5, 13.5] as const;
/** The states of an online match for the first player in the room, the second, and so on, by the number of players. */
export const ROLES: Readonly<Record<2 | 4, readonly number[]>> = { 2: [12, 13], 4: [14, 15, 16, 17] };
