/*
 * Lets a window open another of its own kind one level deeper, shifted and numbered by its depth.
 */
import { create } from '#engine';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { popupUI } from './widgetsUI';

const numbers = ['一', '二', '三', '四', '五'];

/** A window that opens another one above itself. */
export class Popup extends ManagerBase<popupUI> {
  private next: Popup | null = null;

  constructor(private readonly depth = 0) {
    super(popupUI, '', false);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnNext: this.openNext });
    const { view, depth } = this;
    view.pos(view.x + depth * 24, view.y + depth * 60);
    view.labTitle.text = `第${numbers[depth]}层`;
    view.labText.text = '点击窗外的暗处，或按返回键，关闭最上面的窗口。';
    // numbers has five entries, so depth 4 is the last window; openNext reads this flag to stop
    // there.
    view.btnNext.gray = depth === numbers.length - 1;
  }

  private openNext(): void {
    if (this.view.btnNext.gray) return;
    // Made on the first click and kept, so a later click opens the same window again.
    this.next ??= create(Popup, this.depth + 1);
    this.next.openMe();
  }
}
