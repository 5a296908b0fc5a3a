/** The colours of a raised part, and of the shadow that an icon has on it. */
export interface Tone {
  light: string;
  face: string;
  low: string;
  wall: string;
  deep: string;
  shadow: string;
}

/** For buttons that start or continue something. */
export const green: Tone = {
  light: '#8BE04E',
  face: '#4FC03A',
  low: '#2FA03A',
  wall: '#1C7A3C',
  deep: '#0F5534',
  shadow: '#1B7436',
};
/** For restarting and pausing. */
export const amber: Tone = {
  light: '#FFD84A',
  face: '#FFB422',
  low: '#F8931A',
  wall: '#C9620F',
  deep: '#8E3D0E',
  shadow: '#C8660E',
};
/** For tools, such as the settings. */
export const blue: Tone = {
  light: '#5CC8FF',
  face: '#2E9DF2',
  low: '#1F7BDC',
  wall: '#1A57AE',
  deep: '#123A7E',
  shadow: '#185DB4',
};
/** Only for closing and for defeats. */
export const red: Tone = {
  light: '#FF8A6A',
  face: '#F4513F',
  low: '#DB3340',
  wall: '#A41F3C',
  deep: '#6E1433',
  shadow: '#A9223C',
};
/** For disabled buttons. */
export const grey: Tone = {
  light: '#B9C2D0',
  face: '#9AA5B8',
  low: '#8490A6',
  wall: '#657089',
  deep: '#485269',
  shadow: '#6C7791',
};
/** For frames. */
export const indigo: Tone = {
  light: '#7C83F0',
  face: '#5358CF',
  low: '#3C3DA6',
  wall: '#262473',
  deep: '#1A1D42',
  shadow: '#262473',
};
