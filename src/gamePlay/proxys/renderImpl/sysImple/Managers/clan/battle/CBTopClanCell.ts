import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import { CBInfoType } from './CBInfoType';

interface Controls {
  labSeason: Label;
  labName: Label;
  labLikeCnt: Label;
  btnLike: ScaleButton;
}

/** The champion of a season. */
export class CBTopClanCell extends Cell<netData.stClanBattleRankTop, Controls> {
  override built(): void {
    super.built();
    this.controls.btnLike.on('click', this, () => {
      const { dataSource } = this;
      if (!dataSource) return;
      SysRef.clanBattleManager.reqUIInfo(CBInfoType.LIKE_CLAN, 0, dataSource.szClanName);
    });
  }

  protected override showRecord(champion: netData.stClanBattleRankTop): void {
    const { labSeason, labName, labLikeCnt } = this.controls;
    labSeason.text = `第${champion.nSeason}赛季冠军`;
    labName.text = champion.szClanName;
    labLikeCnt.text = `人气：${champion.nVal}`;
  }
}
