/** Notice name on which the cut-scene player plays the cut-scene in the body. */
export class PlotCommand {
  static readonly PLAY_PLOT_CG = 'cpp_0x';
}
