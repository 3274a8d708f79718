import type { Tween } from '../core/Tween';
import { timer, tweener } from '../core/timers';
import type { Point, Rect } from '../display/geometry';
import type { Sprite } from '../display/Sprite';
import type { Stage } from '../display/Stage';
import type { PointerInfo } from './PointerInfo';

export interface DragOptions {
  /** Where the node's position may lie; a size below 0 counts as 0. */
  area?: Rect;
  /** Glides on after the release. */
  inertia?: boolean;
  /** How far the node can be pulled out of its area. */
  elastic?: number;
  /** Milliseconds of the way back into the area. */
  backTime?: number;
  /** Nothing but the node and its children hears the pointer while it is held. */
  exclusive?: boolean;
}

/** A finger that moves less than this has not dragged anything. */
const dragSlack = 8;

/** Part of the speed that is left after a millisecond of gliding. */
const friction = 0.996;

/** Pixels a millisecond below which a glide ends. */
const slowest = 0.03;

/** Only the movement of this last time counts for the speed of a glide. */
const memory = 100;

/** One node that follows the pointer, glides on and comes back into its area. */
export class DragRun {
  /** From the pointer to the node, in the parent's coordinates. */
  private hold: Point;
  private readonly startX: number;
  private readonly startY: number;
  private held = true;
  private releaseFrame = -1;
  private speed: Point = { x: 0, y: 0 };
  private wayBack: Tween | null = null;
  private steps: { time: number; x: number; y: number }[] = [];

  constructor(
    readonly sprite: Sprite,
    private readonly stage: Stage,
    private readonly options: DragOptions,
    private readonly ended: (run: DragRun) => void,
  ) {
    this.startX = stage.pointer.x;
    this.startY = stage.pointer.y;
    this.hold = this.measureHold();
    if (options.exclusive) stage.pointer.only = sprite;
    stage.on('move', this, this.follow).on('up', this, this.release);
    sprite.on('undisplay', this, this.end);
    this.remember();
  }

  /** Lets the node go; a glide that has been under way for a while stops. */
  stop(): void {
    if (this.held) this.release();
    else if (this.releaseFrame !== timer.frameCount) this.end();
  }

  end(): void {
    this.letGo();
    this.sprite.off('undisplay', this, this.end);
    timer.clearAll(this);
    this.wayBack?.clear();
    this.ended(this);
    this.sprite.event('dragEnd');
  }

  private follow(info: PointerInfo): void {
    const { x, y } = this.stage.pointer;
    if (Math.hypot(x - this.startX, y - this.startY) > dragSlack) this.stage.pointer.cancelClick();
    const point = this.pointerInParent(info.stageX, info.stageY);
    this.moveTo(point.x + this.hold.x, point.y + this.hold.y);
    this.remember();
  }

  private release(): void {
    this.letGo();
    this.releaseFrame = timer.frameCount;
    this.speed = this.options.inertia ? this.measureSpeed() : { x: 0, y: 0 };
    if (this.isSlow()) this.comeBack();
    else timer.frameLoop(1, this, this.glide);
  }

  private letGo(): void {
    if (!this.held) return;
    this.held = false;
    this.stage.off('move', this, this.follow).off('up', this, this.release);
    if (this.stage.pointer.only === this.sprite) this.stage.pointer.only = null;
  }

  private glide(): void {
    const { delta } = timer;
    const { sprite, speed } = this;
    const x = sprite.x + speed.x * delta;
    const y = sprite.y + speed.y * delta;
    this.moveTo(x, y);
    const left = friction ** delta;
    // A node that could not go the whole way has met the end of its area.
    speed.x = sprite.x === x ? speed.x * left : 0;
    speed.y = sprite.y === y ? speed.y * left : 0;
    if (!this.isSlow()) return;
    timer.clear(this, this.glide);
    this.comeBack();
  }

  private isSlow(): boolean {
    return Math.hypot(this.speed.x, this.speed.y) < slowest;
  }

  private comeBack(): void {
    const { sprite } = this;
    const x = this.inside('x', sprite.x, 0);
    const y = this.inside('y', sprite.y, 0);
    if (x === sprite.x && y === sprite.y) {
      this.end();
      return;
    }
    const way = { x: sprite.x, y: sprite.y };
    const step = () => this.moveTo(way.x, way.y);
    const end = () => this.end();
    this.wayBack = tweener.to(way, { x, y }, this.options.backTime ?? 300, { step, end });
  }

  /** Listeners of 'dragMove' may put the node elsewhere; it is then dragged on from there. */
  private moveTo(x: number, y: number): void {
    const { sprite } = this;
    const elastic = this.options.elastic ?? 0;
    const nextX = this.inside('x', x, elastic);
    const nextY = this.inside('y', y, elastic);
    if (nextX === sprite.x && nextY === sprite.y) return;
    sprite.pos(nextX, nextY);
    sprite.event('dragMove');
    if (this.held && (sprite.x !== nextX || sprite.y !== nextY)) this.hold = this.measureHold();
  }

  private inside(axis: 'x' | 'y', value: number, elastic: number): number {
    const { area } = this.options;
    if (!area) return value;
    const length = Math.max(0, axis === 'x' ? area.width : area.height);
    const far = area[axis] + length + elastic;
    return Math.min(Math.max(value, area[axis] - elastic), far);
  }

  private measureHold(): Point {
    const { x, y } = this.pointerInParent(this.stage.pointer.x, this.stage.pointer.y);
    return { x: this.sprite.x - x, y: this.sprite.y - y };
  }

  private pointerInParent(x: number, y: number): Point {
    return this.sprite.parent?.fromStage(x, y) ?? { x, y };
  }

  private remember(): void {
    const time = timer.now;
    this.steps = this.steps.filter((step) => time - step.time <= memory);
    this.steps.push({ time, x: this.sprite.x, y: this.sprite.y });
  }

  private measureSpeed(): Point {
    this.remember();
    const first = this.steps[0]!;
    const last = this.steps.at(-1)!;
    const time = last.time - first.time;
    if (time <= 0) return { x: 0, y: 0 };
    return { x: (last.x - first.x) / time, y: (last.y - first.y) / time };
  }
}
