/*
 * Announces a relic that has woken up, with its cell and the attributes of its first RELIC_UP row.
 * RelicManager opens it when the answer to a task turns a sleeping relic into a woken one.
 */
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqijihuotishiUI } from '#src/gamePlay/ui/relic/shenqijihuotishiUI';
import { AttrType } from '../attr/AttrType';
import { TipsBase } from '../tips/TipsBase';
import { growthRow } from './growthRow';
import { relicRow } from './Relics';

/** A relic has woken up. */
export class RelicActedTip extends TipsBase<{ index: number }, shenqijihuotishiUI> {
  constructor() {
    super(shenqijihuotishiUI, 'shenqi.json', false);
  }

  override initPanel(): void {
    this.place({ free: true });
    // Only skins have a picture.
    this.view.imgPic.visible = false;
  }

  override renderInfo(): void {
    const { boxRelic, listAttr } = this.view;
    const { index } = this._info;
    const tpl = relicRow(index);
    // Without a row for the index the cell gets no record instead of a broken one.
    boxRelic.dataSource = tpl && { tpl };
    listAttr.array = AttrType.splitAsPair(growthRow(TplType.RELIC_UP, index, 1)?.attrs, '|', '_');
  }
}
