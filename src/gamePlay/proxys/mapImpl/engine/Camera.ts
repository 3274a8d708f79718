import { type Point, type Rect, type Sprite, tweener } from '#engine';

/** Milliseconds in which the view glides to another place. */
export const glideTime = 300;

/** Where the view of a map stands, and how far it may go. It moves the display under the view. */
export class Camera {
  /** The range of the view's own zero point on the map. */
  private least: Point = { x: 0, y: 0 };
  private most: Point = { x: 0, y: 0 };
  private mapWidth = 0;
  private mapHeight = 0;

  constructor(
    private readonly display: Sprite,
    private width: number,
    private height: number,
  ) {}

  get view(): Rect {
    return { x: this.x, y: this.y, width: this.width, height: this.height };
  }

  // Tweens write these two.

  get x(): number {
    return 0 - this.display.x;
  }

  set x(value: number) {
    this.display.x = -value;
  }

  get y(): number {
    return 0 - this.display.y;
  }

  set y(value: number) {
    this.display.y = -value;
  }

  /** The size of the shown map. A smaller one than the view stands in its middle. */
  setMap(width: number, height: number): void {
    this.mapWidth = width;
    this.mapHeight = height;
    const x = width - this.width;
    const y = height - this.height;
    this.least = { x: Math.min(x / 2, 0), y: Math.min(y / 2, 0) };
    this.most = { x: x < 0 ? x / 2 : x, y: y < 0 ? y / 2 : y };
  }

  /** Keeps the middle of the view where it is. */
  resize(width: number, height: number): void {
    const x = this.x - (width - this.width) / 2;
    const y = this.y - (height - this.height) / 2;
    this.width = width;
    this.height = height;
    this.setMap(this.mapWidth, this.mapHeight);
    this.moveTo(x, y);
  }

  /** Holds a point of the map where the player's role stands: a little below the middle. */
  lookAt({ x, y }: Point, glide = false): void {
    const middle = { x: this.width >> 1, y: ((this.height + 20) >> 1) + 50 };
    this.moveTo(x - middle.x, y - middle.y, glide ? glideTime : 0);
  }

  /** Answers the nearest place to which the view may go. */
  moveTo(x: number, y: number, time = 0): Point {
    const place = {
      x: Math.min(Math.max(x, this.least.x), this.most.x),
      y: Math.min(Math.max(y, this.least.y), this.most.y),
    };
    if (time > 0) tweener.to(this as Camera, place, time, { replace: true });
    else Object.assign(this, place);
    return place;
  }
}
