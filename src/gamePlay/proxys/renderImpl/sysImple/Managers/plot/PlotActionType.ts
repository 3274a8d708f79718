/** What a row of a cut-scene does. */
export class PlotActionType {
  static readonly TITLE = 0;
  static readonly RESPAWN_CRET = 1;
  static readonly MOVE = 2;
  static readonly CAST_SKILL = 3;
  static readonly DELETE_CRET = 4;
  static readonly DIALOG = 5;
  static readonly ACT_MOTION = 6;
  static readonly SHOW_EFFECT = 7;
  static readonly SPEAK = 8;
  /** An actor that is drawn as an effect alone. */
  static readonly RESPAWN_SIMPLE = 9;
}
