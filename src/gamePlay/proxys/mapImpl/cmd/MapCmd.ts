/** Message codes of the map and the moves. */
export class MapCmd {
  /** Answers "2.47" and ends the connection's hold of messages; empty body. */
  static readonly REQ_CLIENT_MAP_READY = '2.5';

  /** A move going out; a creature's look coming in. */
  static readonly REQ_MOVE = '2.15';

  /** The result of a move coming in; another player's equipment is asked for going out. */
  static readonly UPDATE_MOVE = '2.16';

  /** A creature has been moved to another place at once. */
  static readonly SPACE_MOVE = '2.18';
}
