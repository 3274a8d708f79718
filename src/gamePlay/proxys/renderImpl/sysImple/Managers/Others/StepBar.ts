import type { List, Picture, PointerInfo, ProgressBar, Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { RwdItem } from '../mail/RwdItem';
import { rowWidth } from './rowWidth';
import type { Step, StepBox } from './runtime/StepBox';

/** The controls that `stepBar` and `rewardBubble` of the layouts make. */
interface StepView extends Sprite {
  proRwd: ProgressBar;
  listRwd: List<StepBox>;
  imgPreview: Picture;
  listShowItem: List<RwdItem>;
}

const boxWidth = 66;
const margin = 15;

/** A bar of points with the boxes that they open; a tap on one that is closed shows what it holds. */
export class StepBar {
  constructor(private readonly view: StepView) {
    view.on('click', this, this.tapped);
  }

  /** The boxes stand over equal parts of the bar, the last one over its end. */
  show(points: number, steps: readonly Step[]): void {
    const { proRwd, listRwd } = this.view;
    const part = proRwd.width / steps.length;
    const preview = (box: StepBox) => this.preview(box);
    proRwd.value = shareOf(points, steps);
    listRwd.x = proRwd.x + part - boxWidth / 2;
    listRwd.spaceX = part - boxWidth;
    listRwd.array = steps.map((step) => ({ ...step, preview, take: () => this.take(step) }));
  }

  private take(step: Step): void {
    this.hideItems();
    step.take();
  }

  hideItems(): void {
    this.view.imgPreview.visible = false;
  }

  private tapped({ target }: PointerInfo): void {
    if (!target.isIn(this.view.imgPreview)) this.hideItems();
  }

  /** The bubble stands below the box, as far as there is room. */
  private preview(box: StepBox): void {
    const { view } = this;
    const { imgPreview } = view;
    this.fill(box.dataSource!.rewards);
    const middle = box.toNode(view, box.width / 2, 0).x;
    const half = imgPreview.width / 2 + margin;
    imgPreview.x = Math.min(Math.max(middle, half), view.width - half);
    imgPreview.visible = true;
  }

  private fill(items: readonly ItemRecord[]): void {
    const { listShowItem, imgPreview } = this.view;
    listShowItem.width = rowWidth(listShowItem, items.length);
    listShowItem.array = [...items];
    imgPreview.width = listShowItem.width + 2 * margin;
  }
}

/** The bar reaches each box when its points are there. */
function shareOf(points: number, steps: readonly Step[]): number {
  const next = steps.findIndex((step) => points < step.points);
  if (next < 0) return 1;
  const before = steps[next - 1]?.points ?? 0;
  return (next + (points - before) / (steps[next]!.points - before)) / steps.length;
}
