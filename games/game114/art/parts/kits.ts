import { HAIR, PATTERNS, type Pattern, PEOPLE } from '../../../../art/figures/index.ts';
import type { Kit, Person, Who } from '../../../../art/figures/who.ts';

// Frames of the striker's parts. He wears the first frame of each table, unless an outfit chooses another one by its
// name.

const WHITE = '#f7f8fc';
const NAVY = '#1f2f86';

/** A shirt: the colours of its cloth, of the pattern in the cloth, and of cuffs and collar. */
const shirt = (
  cloth: string,
  woven: string,
  trim: string,
  numberColour: string,
  numberEdge: string,
  pattern: Pattern = PATTERNS.hoops,
) => ({ shirt: [cloth, woven, trim], collar: trim, cuffs: 2, pattern, numberColour, numberEdge }) satisfies Kit;

export const SHIRTS = {
  white: shirt(WHITE, '#e6ebf6', NAVY, NAVY, WHITE),
  tshirtBlue: shirt('#6fbdf4', WHITE, WHITE, '#14204e', WHITE, PATTERNS.stripes),
  tshirtDarkBlue: shirt('#2750d2', '#2146bf', '#ff4a4a', WHITE, '#14205e'),
  tshirtGreen: shirt('#149a60', '#0f8a54', '#ffd93c', '#ffe66a', '#0a4a34'),
  tshirtRed: shirt('#e62d3f', '#d42235', '#ffd23c', WHITE, '#7a1226'),
  tshirtYellow: shirt('#ffd02a', '#f7bf14', '#16824a', '#14604a', '#fff2b0'),
  spare: shirt('#2a2f45', '#23283c', '#ff8a2a', '#ff9a3c', '#14172a'),
} satisfies Record<string, Kit>;

export const SHORTS = {
  white: { shorts: [WHITE, '#b9c2d6'] },
  shortBlack: { shorts: ['#2a2d40', '#f7f8fc'] },
  shortBlue: { shorts: ['#6ab6f0', '#f7f8fc'] },
  shortDarkBlue: { shorts: ['#2343b4', '#f7f8fc'] },
  shortGreen: { shorts: ['#128a54', '#f7f8fc'] },
  shortRed: { shorts: ['#dc2a3c', '#f7f8fc'] },
  spare: { shorts: ['#ffcf24', '#1a8a4c'] },
} satisfies Record<string, Kit>;

export const SOCKS = {
  white: { socks: [WHITE, '#c23145'] },
  sockBlack: { socks: ['#2a2d40', '#f7f8fc'] },
  sockBlue: { socks: ['#6ab6f0', '#f7f8fc'] },
  sockDarkBlue: { socks: ['#2343b4', '#f7f8fc'] },
  sockGreen: { socks: ['#128a54', '#f7f8fc'] },
  sockRed: { socks: ['#dc2a3c', '#f7f8fc'] },
  sockYellow: { socks: ['#ffcf24', '#1a8a4c'] },
  spare: { socks: ['#ff8a2a', '#2a2d40'] },
} satisfies Record<string, Kit>;

/** The black hair hides ears and neck, because players with either skin colour have it. */
export const HEADS = {
  black: { style: HAIR.curls, hair: '#2a1d1c', skin: '#cf9064', ears: 0 },
  headBrown: { style: HAIR.quiff, hair: '#7a4526', skin: '#f5b78c' },
  headYellow: { ...PEOPLE.max, skin: '#ffd3b6' },
} satisfies Record<string, Person>;

export const SKINS = { white: { skin: '#f5b78c' }, skinDark: { skin: '#7a4429' } } satisfies Record<string, Person>;

export const BOOTS = { boots: ['#2b3270', '#ffe14a'] } satisfies Kit;

export const KEEPER: Who = {
  style: HAIR.quiff,
  hair: '#4a2a18',
  skin: '#f5b78c',
  iris: '#2f8a4e',
  brows: 1.2,
  shirt: ['#ffc21f', '#1c2440'],
  shorts: ['#1c2440', '#ffc21f'],
  socks: ['#ffc21f', '#1c2440'],
  boots: ['#2b3270', '#ffffff'],
  gloves: ['#ff4f8b', '#ffffff'],
  palm: '#fff6e0',
  cut: { sleeve: 48 },
};
