/** Where the page's game draws, and the seconds of its current frame. Scripts of the page name neither when they call. */
export const stage = {} as { readonly ctx: CanvasRenderingContext2D; readonly delta: number };
