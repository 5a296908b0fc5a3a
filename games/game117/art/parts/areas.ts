// Colours of the five areas and the five skies. `ground` and `rail` are the same as the game's `aGroundColours` and
// `aFenceColours`.

interface Area {
  ground: string;
  rail: string;
  /** Dust on the edges of the tarmac. */
  verge: string;
  tarmac: readonly [string, string];
  /** Colours of light patches, dark patches and tufts on the land. */
  tufts: readonly [string, string, string];
}
export const AREAS: readonly Area[] = [
  {
    ground: '#c48b54',
    rail: '#e0dfde',
    verge: '#b98250',
    tarmac: ['#737585', '#636577'],
    tufts: ['#dda673', '#a97343', '#8f6a3a'],
  },
  {
    ground: '#727746',
    rail: '#e0dfde',
    verge: '#7f7f55',
    tarmac: ['#6c7387', '#5d6377'],
    tufts: ['#8d9656', '#5c6636', '#4d5e2c'],
  },
  {
    ground: '#443122',
    rail: '#856034',
    verge: '#55412f',
    tarmac: ['#5f6477', '#515669'],
    tufts: ['#5d4632', '#33261a', '#3f5a2c'],
  },
  {
    ground: '#f4b76c',
    rail: '#3e362e',
    verge: '#e5aa68',
    tarmac: ['#757a90', '#666a80'],
    tufts: ['#ffd08c', '#dd9a52', '#b98c3e'],
  },
  {
    ground: '#ffffff',
    rail: '#856034',
    verge: '#e6eef8',
    tarmac: ['#747e92', '#667084'],
    tufts: ['#ffffff', '#d3e2f6', '#b4cbe8'],
  },
];

interface Sky {
  /** The game fills the canvas above the sky's picture with this colour. */
  top: string;
  high: string;
  low: string;
  haze: string;
  hills: readonly [far: string, near: string];
}
export const SKIES: readonly Sky[] = [
  { top: '#3f9ed0', high: '#7cc1d6', low: '#ffd9a0', haze: '#ffe3ba', hills: ['#b9a7a4', '#8d7f8b'] },
  { top: '#1c66c4', high: '#2f8fe6', low: '#b4e4ff', haze: '#fff0d2', hills: ['#8fb6de', '#5f87bd'] },
  { top: '#7fa6e4', high: '#a9c6ee', low: '#ffe4e0', haze: '#fff0e6', hills: ['#b4b7dc', '#8b8fc0'] },
  { top: '#4f8fd2', high: '#6f9fd6', low: '#ffd0b0', haze: '#ffe2c4', hills: ['#b39fbe', '#7f78a6'] },
  { top: '#2366b4', high: '#3f86cf', low: '#c9ecff', haze: '#f2f9ff', hills: ['#a3c4e4', '#6d93c4'] },
];
