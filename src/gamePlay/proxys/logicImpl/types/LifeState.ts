/** Whether a creature lives. */
export class LifeState {
  static readonly ALIVE = 0;
  static readonly DEAD = 1;
}
