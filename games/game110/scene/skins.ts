/** The skin of a ball. Its colours run into each other like stirred resin, in the order of the list. */
export interface Skin {
  colours: readonly string[];
  /** How fine the swirls are, and how much they are stirred. */
  grain: number;
  stir: number;
  /** Edges of the swirls: 0 soft, 1 crisp. */
  crisp?: number;
  gloss: number;
  metal: number;
}

export const SKINS = {
  flame: {
    colours: ['#7A0A1E', '#E81E2C', '#FF6A1E', '#FFC83C'],
    grain: 1.5,
    stir: 2.6,
    crisp: 0.35,
    gloss: 1,
    metal: 0,
  },
  ocean: { colours: ['#0B1E7A', '#1F6BFF', '#2AB8F4', '#C4F6FF'], grain: 1.4, stir: 3, crisp: 0.3, gloss: 1, metal: 0 },
  galaxy: {
    colours: ['#14104A', '#4A1E9A', '#C03AC4', '#FF9AD8'],
    grain: 1.7,
    stir: 2.4,
    crisp: 0.1,
    gloss: 1,
    metal: 0,
  },
  lime: {
    colours: ['#0A5A3A', '#18A35C', '#9AE03C', '#F4FF9A'],
    grain: 1.3,
    stir: 2.8,
    crisp: 0.5,
    gloss: 0.9,
    metal: 0,
  },
  gold: { colours: ['#F09A1E', '#FFC23C', '#FFDC6A'], grain: 0.8, stir: 0.6, gloss: 0.8, metal: 1 },
} satisfies Record<string, Skin>;
export type SkinName = keyof typeof SKINS;
