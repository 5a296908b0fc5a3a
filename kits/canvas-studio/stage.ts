/**
 * The game's drawing context, and the seconds of the current frame. Functions use them when a script of the page calls
 * them without these values.
 */
export const stage = {} as { readonly ctx: CanvasRenderingContext2D; readonly delta: number };
