/** Materials of a figure. */
export const Material = {
  skin: 1,
  shirt: 2,
  sleeve: 3,
  shorts: 4,
  sock: 5,
  boot: 6,
  sole: 7,
  hair: 8,
  glove: 9,
  trim: 10,
  eye: 11,
  band: 12,
  wood: 13,
  metal: 14,
  ball: 15,
  string: 16,
  cuff: 17,
  accessory: 18,
  palm: 19,
  feather: 20,
  tear: 21,
  lash: 22,
  brow: 23,
  nail: 24,
  leather: 25,
  lamp: 26,
} as const;
export type MaterialId = (typeof Material)[keyof typeof Material];

export const SKINS = ['#ffd3b6', '#f5b78c', '#d99566', '#a96640', '#7a4429', '#553020'] as const;
