/** The five tones of a moulded part, and the shadow of a sign on it. */
export interface Tones {
  light: string;
  face: string;
  low: string;
  wall: string;
  deep: string;
  shadow: string;
}

const tones = (light: string, face: string, low: string, wall: string, deep: string, shadow = wall): Tones => ({
  light,
  face,
  low,
  wall,
  deep,
  shadow,
});

/** Green: go. Amber: again, pause. Blue: tools. Red: only close and loss. Grey: disabled. Indigo: frames. */
export const TONES = {
  green: tones('#8BE04E', '#4FC03A', '#2FA03A', '#1C7A3C', '#0F5534', '#1B7436'),
  amber: tones('#FFD84A', '#FFB422', '#F8931A', '#C9620F', '#8E3D0E', '#C8660E'),
  blue: tones('#5CC8FF', '#2E9DF2', '#1F7BDC', '#1A57AE', '#123A7E', '#185DB4'),
  red: tones('#FF8A6A', '#F4513F', '#DB3340', '#A41F3C', '#6E1433', '#A9223C'),
  grey: tones('#B9C2D0', '#9AA5B8', '#8490A6', '#657089', '#485269', '#6C7791'),
  indigo: tones('#7C83F0', '#5358CF', '#3C3DA6', '#262473', '#1A1D42'),
};
export type Tone = keyof typeof TONES;

/** Every contour. Never black. */
export const INK = '#1A1D42';
/** Every shadow on the ground. */
export const SHADOW = '#0B0E33';
export const GOLD = ['#FFF2A6', '#FFD23C', '#FFA820'];
export const SIGN = ['#FFFFFF', '#FFF0CF'];
export const BOARD = ['#FFF8E6', '#FBE8C4'];
