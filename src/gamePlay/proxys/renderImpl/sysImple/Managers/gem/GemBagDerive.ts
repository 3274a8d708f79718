import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { baoshibeibaoUI } from '#src/gamePlay/ui/gem/baoshibeibaoUI';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { currentHero } from '../card/cardBase/currentHero';
import { placeChoice } from '../item/placeChoice';
import { ManagerBase } from '../ManagerBase';
import { GemCmd } from './GemCmd';
import { type Gem, gemOf } from './shared/Gem';

/** The gems that fit a worn piece of equipment, and the one that it holds. */
export class GemBagDerive extends ManagerBase<baoshibeibaoUI> {
  private equip: ItemRecord | null = null;

  constructor() {
    super(baoshibeibaoUI, '', false);
  }

  showMe(equip: ItemRecord): void {
    this.equip = equip;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listBag, boxEquip } = this.view;
    const inlaid = this.inlaid;
    listBag.array = gemsFor(this.equip!);
    boxEquip.dataSource = inlaid;
    placeChoice(this.view, inlaid !== null);
  }

  /** Sets a gem in, or takes the one of its kind out. */
  operate({ tpl, inlay }: Gem): void {
    const { i64Id: itemOnlyId = 0 } = this.equip!;
    const cardonlyid = currentHero.id;
    if (inlay) this.sendRpcNotice(GemCmd.REQ_OUTLAY, { itemOnlyId, cardonlyid });
    else this.sendRpcNotice(GemCmd.REQ_INLAY, { stoneId: tpl.id, itemOnlyId, cardonlyid });
    this.closeMe();
    doors.closeEquipTip?.();
  }

  /** What the shown hero's piece holds now. */
  private get inlaid(): Gem | null {
    const worn = CardTool.getEquip(currentHero.id, this.equip!.equipInfo!.index);
    const gem = worn?.gemTpl && gemOf(worn.gemTpl.id);
    return gem ? { ...gem, inlay: true } : null;
  }
}

/** Those of the inlaid kind first, then the best. */
export function gemsFor({ equipInfo, gemTpl }: ItemRecord): Gem[] {
  const gems = SysRef.gemManager.getGemBag().filter(({ tpl }) => tpl.pos === equipInfo!.index);
  for (const gem of gems) Object.assign(gem, { inlay: gem.tpl.id === gemTpl?.id, overlay: true });
  return gems.sort(
    (a, b) => Number(b.inlay) - Number(a.inlay) || b.tpl.lev - a.tpl.lev || b.tpl.id - a.tpl.id,
  );
}
