import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';

/** Where the player was after a tap that asks for something; it may also open a window, or close one. */
export interface Spot {
  /** Unknown until the tap is over. */
  steps?: number;
}

/**
 * Knows whether the player is still where he has asked for something: he has neither opened nor closed a window since.
 * What the server opens, and what closes by itself, takes him nowhere.
 */
export class Whereabouts {
  /** How often the player has gone on. */
  private steps = 0;

  /** The windows to which those belong that an answer has opened. */
  private readonly homes = new Map<ManagerBase, ManagerBase>();

  /** Where that was asked for which is told now; undefined for what nobody has asked for. */
  private asked: Spot | undefined;

  /** Until the tap is over. */
  private spot: Spot | null = null;

  isTelling = false;
  private isLeaving = false;

  /** Where the player is now. What an answer makes the client ask for besides belongs to where that was asked for. */
  get here(): Spot {
    if (this.asked) return this.asked;
    if (this.spot) return this.spot;
    const spot: Spot = {};
    queueMicrotask(() => {
      spot.steps = this.steps;
      this.spot = null;
    });
    this.spot = spot;
    return spot;
  }

  /** Whether the player has gone on from where he has asked for what is told now. */
  get hasGoneOn(): boolean {
    return (this.asked?.steps ?? this.steps) !== this.steps;
  }

  /** The screens hear something of the server that was asked for at that place, or by nobody. */
  tell(asked: Spot | undefined, hear: () => void): void {
    const before = { asked: this.asked, isTelling: this.isTelling };
    Object.assign(this, { asked, isTelling: true });
    try {
      hear();
    } finally {
      Object.assign(this, before);
    }
  }

  /** The player goes on by himself: what closes meanwhile he has left. */
  leave(go: () => void): void {
    const before = this.isLeaving;
    this.isLeaving = !this.isTelling;
    try {
      go();
    } finally {
      this.isLeaving = before;
    }
  }

  /** A window has loaded and opens: the player has gone there when he asked for it, and nowhere since. */
  arrive(open: () => void): void {
    const { steps } = this;
    open();
    this.steps = steps;
  }

  /** A window has been opened over that one; `isPlace` if the player can be there. */
  opened(window: ManagerBase, below: ManagerBase | null, isPlace: boolean): void {
    if (isPlace && !this.isTelling) this.steps++;
    if (this.asked && !this.hasGoneOn && below) this.homes.set(window, below);
    else this.homes.delete(window);
  }

  /** A window has closed that lay over that one. Gives the windows that belong to it, and close with it. */
  closed(window: ManagerBase, below: ManagerBase | null): ManagerBase[] {
    if (this.isLeaving) this.steps++;
    this.homes.delete(window);
    const guests = [...this.homes.keys()].filter((one) => this.homes.get(one) === window);
    for (const guest of guests) {
      if (this.isLeaving || !below) this.homes.delete(guest);
      else this.homes.set(guest, below);
    }
    return this.isLeaving ? guests : [];
  }
}
