/** The motions of figures; the rows of skills name further ones. */
export class MotionCfg {
  static readonly RUN = 'run';
  static readonly IDLE = 'idle';
  static readonly BEATEN = 'beaten';
  static readonly DIE = 'die';
  static readonly XUAN_ZHUAN = 'xuanzhuan';
  /** Of effects, and of parts that play on whatever the figure does. */
  static readonly EFF = 'texiao';

  /** Whether a role gets on while it plays the motion. */
  static checkCanMove(motion: string): boolean {
    return motion === MotionCfg.RUN || motion === MotionCfg.XUAN_ZHUAN;
  }
}
