/** CSS of an element that covers the page. The oldest web views don't know `inset`. */
export const WHOLE_WINDOW = 'position:fixed;top:0;left:0;width:100%;height:100%;';
