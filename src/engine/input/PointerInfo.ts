import { EventRecord } from '../core/EventRecord';
import type { Point } from '../display/geometry';
import type { Sprite } from '../display/Sprite';

export const pointerTypes = [
  'down',
  'up',
  'move',
  'over',
  'out',
  'click',
  /** Only the stage hears it: every click, also one that a listener has stopped. */
  'tap',
  'doubleClick',
  'rightClick',
  'wheel',
] as const;

export type PointerType = (typeof pointerTypes)[number];

export interface PointerDetails {
  stageX: number;
  stageY: number;
  /** Steps of the wheel; above 0 away from the user, which scrolls up. */
  delta: number;
  ctrlKey: boolean;
  /** Stage points of all fingers that are down, in the order of their presses. */
  touches: readonly Point[];
}

/** What the listeners of a pointer event get, node by node from the target to the stage. */
export class PointerInfo extends EventRecord implements PointerDetails {
  readonly stageX: number;
  readonly stageY: number;
  readonly delta: number;
  readonly ctrlKey: boolean;
  readonly touches: readonly Point[];

  /** The node whose listeners run now. */
  current: Sprite;
  stopped = false;

  private readonly undoings: (() => void)[] = [];

  constructor(
    override readonly type: PointerType,
    /** The hit nodes from the target up to the stage. */
    readonly chain: readonly Sprite[],
    details: PointerDetails,
  ) {
    super(type);
    this.current = this.target;
    this.stageX = details.stageX;
    this.stageY = details.stageY;
    this.delta = details.delta;
    this.ctrlKey = details.ctrlKey;
    this.touches = details.touches;
  }

  /** The innermost node that takes input. */
  get target(): Sprite {
    return this.chain[0]!;
  }

  localIn(node: Sprite): Point {
    return node.fromStage(this.stageX, this.stageY);
  }

  /** For a control that the tap itself changes: takes that back if the tap is called off. */
  orElse(takeBack: () => void): void {
    this.undoings.push(takeBack);
  }

  callOff(): void {
    for (const takeBack of this.undoings.reverse()) takeBack();
  }

  /** The present node's listeners still run, its containers hear nothing. */
  stop(): void {
    this.stopped = true;
  }
}
