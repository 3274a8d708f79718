import type { Label, List, Picture, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import type { RwdItem } from '../../mail/RwdItem';
import type { DailyRow } from './dailyRows';

interface Controls {
  diffLab: Picture;
  diff: Label;
  listRwd: List<RwdItem>;
  reqCP: Label;
  commend: Sprite;
  btnChlg: ScaleButton;
}

const labels = { sweep: '扫荡', fight: '挑战', weak: '未开启', locked: '未开启' };

/** A difficulty of a daily instance. */
export class DailyInsBox extends Cell<DailyRow, Controls> {
  override built(): void {
    super.built();
    this.controls.btnChlg.on('click', this, () => {
      if (this.dataSource) SysRef.dailyInsManager.challenge(this.dataSource);
    });
  }

  protected override showRecord({ tpl, state, recommended }: DailyRow): void {
    const { diffLab, diff, listRwd, reqCP, commend, btnChlg } = this.controls;
    diffLab.skin = ResLoader.getFullResUrl('uiAtlasClip', 'richangfuben', tpl.diffBg);
    diff.text = tpl.diffName;
    listRwd.array = ItemTool.splitAsItems(tpl.rwd);
    commend.visible = recommended;
    btnChlg.label = labels[state];
    btnChlg.disabled = state === 'weak' || state === 'locked';
    reqCP.text =
      { weak: `战力达到${tpl.chlgCP}开启`, locked: '未通前置关卡' }[state as string] ?? '';
  }
}
