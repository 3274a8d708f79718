import type { Label, PointerInfo, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { openDoor } from '../../openManager';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';

interface Controls {
  boxGrid: FlatCardGrid;
  labName: Label;
  labCP: Label;
  btnObs: Sprite;
}

/** A hero who can be hired in a tavern. */
export class HExpdTavernCell extends Cell<Card, Controls> {
  override built(): void {
    super.built();
    this.controls.btnObs.on('click', this, this.look);
  }

  protected override showRecord(card: Card): void {
    const { boxGrid, labName, labCP } = this.controls;
    boxGrid.dataSource = card;
    labName.text = card.Tpl.name;
    labCP.text = StrTools.getShortStr(card.Cp);
  }

  private look(info: PointerInfo): void {
    info.stop();
    const card = this.dataSource;
    if (!card) return;
    const { OnlyID: onlyId, Tpl: tpl } = card;
    const display = card.Data.disInfo;
    openDoor('showOthersHero', display ? { onlyId, display, tpl } : { tpl });
  }
}
