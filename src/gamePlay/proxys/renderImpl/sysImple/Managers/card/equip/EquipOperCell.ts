import type { Button, Label, List, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { openDoor } from '../../../openManager';
import type { JewelInfo } from '../../jewel/JewelTpl';
import { jewelAttrs, jewelOf } from '../../jewel/shared/jewelAttrs';
import type { AttrCell } from '../../Others/runtime/AttrCell';
import type { IconGridNameCellL } from '../../Others/runtime/IconGridNameCellL';
import { CardCamp } from '../type/CardCamp';
import { EquiplistPanel } from './EquiplistPanel';
import { EquipTip } from './EquipTip';
import { scoreOf } from './pieces';

/** A piece, and the score of the one that it would replace. */
export interface EquipChoice {
  equip: ItemRecord;
  cp: number;
}

interface Controls {
  boxItem: IconGridNameCellL;
  name: Label;
  intenLev: Label;
  rank: Label;
  tip: Sprite;
  attrs: List<AttrCell>;
  /** Puts the piece on; that of the worn one takes it off. */
  use?: Button;
  drop?: Button;
}

/** A row of the pieces for a slot. */
export class EquipOperCell extends Cell<EquipChoice, Controls> {
  override built(): void {
    super.built();
    const { boxItem, use, drop } = this.controls;
    boxItem.on('click', this, this.showTip);
    (use ?? drop)?.on('click', this, this.operate);
  }

  protected override showRecord({ equip, cp }: EquipChoice): void {
    const { boxItem, name, intenLev, rank, tip, attrs } = this.controls;
    const jewel = jewelOf(equip);
    boxItem.dataSource = equip;
    name.text = (equip.baseInfo?.name ?? '') + (jewel ? boundTo(jewel) : '');
    intenLev.text = jewel && equip.param1 ? `+${equip.param1}` : '';
    rank.text = jewel ? `评分:${jewel.rank}` : `评分: ${scoreOf(equip)}`;
    tip.visible = !jewel && scoreOf(equip) > cp;
    attrs.array = jewel ? jewelAttrs(equip) : (equip.equipInfo?.attrArr ?? []);
  }

  private showTip(): void {
    const { equip } = this.dataSource ?? {};
    if (!equip) return;
    if (jewelOf(equip)) openDoor('showJewelTip', equip, false);
    else EquipTip.getMe().openTips(equip, false);
  }

  private operate(): void {
    if (this.dataSource) EquiplistPanel.getMe().operate(this.dataSource);
  }
}

/** For whom a jewel is made, if not for all. */
function boundTo({ type, camp, card }: JewelInfo): string {
  if (!type) return '';
  if (type === 1) return `(${CardCamp.getName2(camp)}系专属)`;
  const [hero] = TplTable.getTbl(TplType.CARD).getTplUnits({ sign: card });
  return `(${hero?.name ?? ''}专属)`;
}
