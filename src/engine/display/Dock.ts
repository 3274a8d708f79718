/** The side of the parent that a node keeps to on one axis: 0 start, 0.5 middle, 1 end. */
export type Side = 0 | 0.5 | 1;

export interface AxisDock {
  side: Side;
  offset: number;
}

/** How a node is docked to its parent; each axis has one side at most. */
export class Dock {
  x: AxisDock | null = null;
  y: AxisDock | null = null;

  offset(axis: 'x' | 'y', side: Side): number | null {
    const dock = this[axis];
    return dock?.side === side ? dock.offset : null;
  }

  /** Setting a side clears the others of its axis; clearing one leaves another as it is. */
  set(axis: 'x' | 'y', side: Side, offset: number | null): void {
    if (offset !== null) this[axis] = { side, offset };
    else if (this[axis]?.side === side) this[axis] = null;
  }
}

/** Where the start of a docked box lies in a parent of the given length. */
export function dockedStart(dock: AxisDock, parentLength: number, length: number): number {
  const start = (parentLength - length) * dock.side;
  return dock.side === 1 ? start - dock.offset : start + dock.offset;
}
