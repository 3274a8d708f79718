import type { Label, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import type { HeadIconBox } from '../Others/runtime/HeadIconBox';
import { FightType } from '../video/FightType';
import { OperType } from '../video/OperType';

interface Rec extends netData.stGuoguanzhanjiangBattleLog {
  first: boolean;
}

interface Controls {
  name: Label;
  cp: Label;
  lev: Label;
  boxHead: HeadIconBox;
  first: Sprite;
  btn: ScaleButton;
}

/** Somebody who has cleared a chapter; the battle can be watched. */
export class RecBox extends Cell<Rec, Controls> {
  override built(): void {
    super.built();
    this.controls.btn.on('click', this, this.watch);
  }

  protected override showRecord(rec: Rec): void {
    const { name, cp, lev, boxHead, first } = this.controls;
    name.text = rec.szName;
    cp.text = `战力 ${StrTools.getShortStr(rec.scoreVal)}　${rec.rounds}回合`;
    lev.text = `${rec.lev}级`;
    boxHead.dataSource = { headid: rec.headId, frameid: rec.headFrameId };
    first.visible = rec.first;
  }

  private watch(): void {
    const { fightId } = this.dataSource!;
    openManager(SysRef.videoManager, (hall) => {
      hall.replay(FightType.CHLG_BOOK, fightId, OperType.CHLGBOOK);
    });
  }
}
