/** The motions of figures; the rows of skills name further ones. */
export class MotionCfg {
  static readonly RUN = 'run';
  static readonly IDLE = 'idle';
  static readonly BEATEN = 'beaten';
  static readonly DIE = 'die';
  static readonly TIAO_YUE = 'tiaoyue';
  static readonly FAN_GUN = 'fangun';
  static readonly XUAN_ZHUAN = 'xuanzhuan';
  static readonly COMBAT = 'hold';
  /** Of effects, and of parts that play on whatever the figure does. */
  static readonly EFF = 'texiao';
  static readonly ATTACK = 'attack';

  /** Whether a role gets on while it plays the motion. */
  static checkCanMove(motion: string): boolean {
    return motion === MotionCfg.RUN || motion === MotionCfg.XUAN_ZHUAN;
  }

  /** Whether another motion may take its place: so it is with all. */
  static checkCanChangeMotion(_motion: string): boolean {
    return true;
  }
}
