import { basketball } from '../../../../art/world/index.ts';

/** The ball of this game. Its colours are stronger than usual, because the hall is dark. */
export const leather = basketball({ skin: '#ff6a08', shade: '#b43c06' });
