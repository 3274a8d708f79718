import { timer } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import type { ManagerBase } from '../ManagerBase';

/** Opens a window and answers it; null when there is no reason for it any more. */
export type Opening = () => ManagerBase | null;

const lookEvery = 300;

/** Windows that open one after the other, whenever there is room for one. */
export class WindowQueue<Owner = unknown> {
  /** By whoever wants them; each waits once. */
  private readonly waiting = new Map<Owner, Opening>();

  /** The window whose turn it was last. */
  private last: ManagerBase | null = null;

  constructor(private readonly hasRoom: (owner: Owner) => boolean) {}

  add(owner: Owner, open: Opening): void {
    this.waiting.set(owner, open);
    timer.loop(lookEvery, this, this.look);
  }

  /** Whether one of them is open, or about to be. */
  get isShowing(): boolean {
    return this.isLoading || this.last?.isOpen === true;
  }

  /** It comes no more when the player has gone on elsewhere meanwhile. */
  private get isLoading(): boolean {
    return this.last !== null && UIStage.getInstance().isExpected(this.last);
  }

  private look(): void {
    if (this.isLoading) return;
    if (this.waiting.size === 0) timer.clear(this, this.look);
    const next = [...this.waiting].find(([owner]) => this.hasRoom(owner));
    if (!next) return;
    const [owner, open] = next;
    this.waiting.delete(owner);
    UIStage.getInstance().anywhere(() => {
      this.last = open();
    });
  }
}
