/*
 * Shows what a relic gained between two levels by listing the attributes of both. The values come
 * straight from the level rows, so experience towards the next level and the rates from skins are
 * not in them.
 */
import { shenqishengjiUI } from '#src/gamePlay/ui/relic/shenqishengjiUI';
import { AttrType } from '../../attr/AttrType';
import { TipsBase } from '../../tips/TipsBase';
import { relicRow } from '../Relics';
import { attrsAt } from './levelAttrs';

interface Rise {
  index: number;
  /** The levels before and after. */
  prev: number;
  next: number;
}

/** A relic has reached another level. */
export class RelicUpTip extends TipsBase<Rise, shenqishengjiUI> {
  constructor() {
    super(shenqishengjiUI, 'shenqi.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { view } = this;
    const { index, prev, next } = this._info;
    const before = attrsAt(index, prev);
    view.labName.text = relicRow(index)?.name ?? '';
    view.labLev1.text = prev;
    view.labLev2.text = next;
    view.listAttrs.array = attrsAt(index, next).map(({ type, value }) => {
      // Matched by type, not by place in the list. An attribute that only the new level has starts
      // from 0.
      const old = before.find((one) => one.type === type);
      return {
        name: AttrType.toName(type, false),
        from: old ? AttrType.toStr(type, old.value) : '0',
        to: AttrType.toStr(type, value),
      };
    });
  }
}
