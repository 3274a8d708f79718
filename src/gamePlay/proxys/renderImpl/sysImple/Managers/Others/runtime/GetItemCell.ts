/*
 * Shows one way to an item and runs its action when tapped. The player's level decides between the
 * button and a note on the level needed, and the tap hands the wanted item on with the action.
 */
import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { GameAction } from '../GameAction';
import type { GetItemInfo } from '../tpl/GetItemTpl';

interface Controls {
  textWay: Label;
  openDesc: Label;
  btnGoto: Sprite;
}

export interface WayToGet extends GetItemInfo {
  /** What the player looks for. */
  item: number;
}

/** A way to get an item; a tap leads there. */
export class GetItemCell extends Cell<WayToGet, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.follow);
  }

  protected override showRecord({ desc, funid, showBtn }: WayToGet): void {
    const { textWay, openDesc, btnGoto } = this.controls;
    // Without a `funid` or a found template the level needed is 0. With 30 needed, a player at 25
    // sees the note and no button; at exactly 30 the way is open.
    const feature = funid ? TplTable.getTbl(TplType.FUN_OPEN).getTplInfo(funid) : null;
    const level = feature?.dwOpenLevel ?? 0;
    const locked = MyLogicData.getLevel() < level;
    textWay.text = desc;
    openDesc.visible = locked;
    openDesc.text = `到达${level}级开启`;
    btnGoto.visible = !locked && showBtn === 1;
  }

  private follow(): void {
    // A cell without a record has nothing to follow.
    if (!this.dataSource) return;
    const { id, item: wanted } = this.dataSource;
    GameAction.doAction(id, { wanted });
  }
}
