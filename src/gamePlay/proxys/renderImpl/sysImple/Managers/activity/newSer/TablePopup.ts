import type { View } from '#engine';
import { ManagerBase } from '../../ManagerBase';

/** A popup that both pages with summons of an event share: it follows the one that has opened it. */
export abstract class TablePopup<V extends View, Content> extends ManagerBase<V> {
  private page: object | null = null;
  protected content!: Content;

  /** Opens it with what the page has to show. */
  showPanel(page: object, content: Content): void {
    this.page = page;
    this.content = content;
    this.openMe();
  }

  /** Shows what has changed, if it is the page's. */
  refresh(page: object, content: Content): void {
    if (page !== this.page) return;
    this.content = content;
    if (this.isOpen) this.render();
  }

  /** The page has closed. */
  leave(page: object): void {
    if (page === this.page) this.closeMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.render();
  }

  protected abstract render(): void;
}
