export { default as calm } from './calm.ts';
export { default as lounge } from './lounge.ts';
export { default as neon } from './neon.ts';
export { default as pixel } from './pixel.ts';
export { default as race } from './race.ts';
export { default as samba } from './samba.ts';
export { default as street } from './street.ts';
export { default as sunny } from './sunny.ts';
