/** Outside a page nothing is drawn: there are no canvases, fonts and shader programs. */
export const canDraw = typeof document !== 'undefined';
