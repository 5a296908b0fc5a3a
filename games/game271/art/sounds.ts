export { default } from '../../../art/cups/sounds.ts';
