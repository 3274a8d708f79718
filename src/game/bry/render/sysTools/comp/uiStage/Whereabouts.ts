import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';

/** A window at which the player can be; null where none is open. */
type Place = ManagerBase | null;

/** Where the player was after a step: a tap that asks for something may also open a window, or close one. */
export interface Spot {
  place: Place;
}

/**
 * Knows whether the player is still where he has asked for something. What the server opens takes him nowhere: he is
 * where he was. A window that closes by itself leaves him at the one below; one that he closes he has left.
 */
export class Whereabouts {
  /** The open windows that the player has not opened himself. */
  private readonly told = new Set<ManagerBase>();

  /** What was below the windows that have closed by themselves, or are no places of their own. */
  private readonly below = new Map<ManagerBase, Place>();

  /** The places to which the windows belong that an answer has opened. */
  private readonly homes = new Map<ManagerBase, ManagerBase>();

  /** Where that was asked for which is told now; undefined for what nobody has asked for. */
  private asked: Spot | undefined;

  /** Until the step is over. */
  private spot: Spot | null = null;

  isTelling = false;
  private isLeaving = false;

  /** `open` gives the windows that are open or still load, from the lowest to the topmost one. */
  constructor(private readonly open: () => readonly ManagerBase[]) {}

  /** Where the player is now. What an answer makes the client ask for besides belongs to where that was asked for. */
  get here(): Spot {
    if (this.asked) return this.asked;
    if (this.spot) return this.spot;
    queueMicrotask(() => {
      this.spot = null;
    });
    this.spot = { place: this.top };
    return this.spot;
  }

  /** Whether the player has gone on from where he has asked for what is told now. */
  get hasGoneOn(): boolean {
    return this.asked !== undefined && this.nowAt(this.asked.place) === undefined;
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

  /** A window has been opened, or brought to the top. */
  opened(window: ManagerBase): void {
    // Two that have closed over one another would lead from one to the other for ever.
    this.below.delete(window);
    if (this.isTelling) this.told.add(window);
    else this.told.delete(window);
    this.step();
    const home = this.asked && this.nowAt(this.asked.place);
    if (home && home !== window) this.homes.set(window, home);
    else this.homes.delete(window);
  }

  /** What has loaded stands in that window, or under all: the player is not there but at the window. */
  standsOn(place: Place, page: ManagerBase): void {
    this.below.set(page, place);
  }

  /** A window has closed that lay above that place. Gives the windows that belong to it, and close with it. */
  closed(window: ManagerBase, below: Place): ManagerBase[] {
    this.told.delete(window);
    this.homes.delete(window);
    this.step();
    const guests = [...this.homes.keys()].filter((one) => this.homes.get(one) === window);
    for (const guest of guests) this.homes.delete(guest);
    if (this.isLeaving) {
      this.below.delete(window);
      return guests;
    }
    this.below.set(window, below);
    if (below) for (const guest of guests) this.homes.set(guest, below);
    return [];
  }

  private get top(): Place {
    return this.open().at(-1) ?? null;
  }

  private step(): void {
    if (!this.isTelling && this.spot) this.spot.place = this.top;
  }

  /** The same place now; undefined if the player has left it, or has opened something over it. */
  private nowAt(place: Place): Place | undefined {
    const open = this.open();
    let at: Place | undefined = place;
    while (at && !open.includes(at)) at = this.below.get(at);
    if (at === undefined) return undefined;
    const above = open.slice(at ? open.indexOf(at) + 1 : 0);
    return above.every((one) => this.told.has(one)) ? at : undefined;
  }
}
