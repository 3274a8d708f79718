import { type Point, type Sprite, timer } from '#engine';

const catchUpTime = 1000;

/** Brings a display after a goal, within a second from the last time that the goal has moved. */
export class CatchUp {
  private goal: Point | null = null;
  private left = 0;

  constructor(private readonly display: Sprite) {}

  /** One step; false when there is nothing left to go. */
  follow(goal: Point): boolean {
    const { display } = this;
    if (display.x === goal.x && display.y === goal.y) return false;
    if (goal.x !== this.goal?.x || goal.y !== this.goal.y) {
      this.goal = goal;
      this.left = catchUpTime;
    }
    const part = Math.min(timer.delta / this.left, 1);
    display.x += (goal.x - display.x) * part;
    display.y += (goal.y - display.y) * part;
    this.left -= timer.delta;
    return true;
  }
}
