import { basketball } from '../../../../art/world/index.ts';

/** The ball of this game, a little stronger in colour than usual: its hall is dark. */
export const leather = basketball({ skin: '#ff6a08', shade: '#b43c06' });
