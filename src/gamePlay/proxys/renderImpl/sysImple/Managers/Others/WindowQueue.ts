import { timer } from '#engine';
import type { ManagerBase } from '../ManagerBase';

/** Opens a window and answers it; null when there is no reason for it any more. */
export type Opening = () => ManagerBase | null;

const lookEvery = 300;

/** A window that has not loaded after so many looks holds up the others no longer. */
const mostLooks = 20;

/** Windows that open one after the other, whenever there is room for one. */
export class WindowQueue<Owner = unknown> {
  /** By whoever wants them; each waits once. */
  private readonly waiting = new Map<Owner, Opening>();

  /** The window whose turn it was last, until it has been seen. */
  private loading: ManagerBase | null = null;
  private last: ManagerBase | null = null;
  private looks = 0;

  constructor(private readonly hasRoom: (owner: Owner) => boolean) {}

  add(owner: Owner, open: Opening): void {
    this.waiting.set(owner, open);
    timer.loop(lookEvery, this, this.look);
  }

  /** Whether one of them is open, or about to be. */
  get isShowing(): boolean {
    return this.loading !== null || this.last?.isOpen === true;
  }

  private look(): void {
    if (this.loading?.isOpen || ++this.looks > mostLooks) this.loading = null;
    if (this.loading) return;
    if (this.waiting.size === 0) timer.clear(this, this.look);
    const next = [...this.waiting].find(([owner]) => this.hasRoom(owner));
    if (!next) return;
    const [owner, open] = next;
    this.waiting.delete(owner);
    this.looks = 0;
    this.loading = open();
    this.last = this.loading;
  }
}
