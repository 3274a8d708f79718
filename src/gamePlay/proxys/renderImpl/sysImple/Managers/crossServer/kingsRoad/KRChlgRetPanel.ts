import { Ease, type Label, type Picture, tweener } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import {
  chaofanduanwei6UI,
  iconStart,
  lastLevX,
  newLevX,
} from '#src/gamePlay/ui/kingsRoad/chaofanduanwei6UI';
import { SysRef } from '../../../SysRef';
import { showResult } from '../../combat/shared/showResult';
import { showStatistics } from '../../combat/shared/showStatistics';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import { MapActType } from '../../Others/MapActType';
import { rowWidth } from '../../Others/rowWidth';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { progressIn, shareOf, tierOf } from './tierProgress';

type Result = netData.stReturnDuanweiBattleResult;

const moveTime = 2000;

/** How a fight of the tier season ladder has ended, and what it has changed. */
export class KRChlgRetPanel extends ManagerBase<chaofanduanwei6UI> {
  private info!: Result;

  constructor() {
    super(chaofanduanwei6UI, 'chaofanduanwei.json');
  }

  showRet(info: Result): void {
    showResult(this, MapActType.KINGS_ROAD, () => {
      this.info = info;
    });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnConfirm: this.closeMe,
      btnBack2Sys: this.returnToLadder,
      btnStatistics: this.showStatistics,
    });
  }

  override afterOpen(): void {
    const { view, info } = this;
    const { fightresult, prizes, oldId, newId, newVal } = info;
    const win = fightresult?.win ?? false;
    const sameTier = oldId === newId;
    SysRef.soundCtrl?.playEffectSound(win ? EventSoundRes.SUCCESS : EventSoundRes.FAILED);
    view.imgRst.skin = ResLoader.getFullResUrl(
      'uiCommon',
      win ? 'di_shengli.png' : 'di_shibai.png',
    );
    this.showChange(view.labAddPoints, view.imgPtArrow);
    this.showChange(view.labAddPoints1, view.imgPtArrow1);
    view.boxLev.visible = sameTier;
    view.boxUpLev.visible = !sameTier;
    if (sameTier) this.showProgress();
    else this.showNewTier();
    view.labCurPoitns.text = `段位积分：${progressIn(newId, newVal).points}`;
    view.labTotalPoints.text = `精英积分：${newVal}`;
    view.labGot.text = prizes.length > 0 ? '获得物品' : '本场没有获得物品';
    view.listItems.width = rowWidth(view.listItems, prizes.length);
    view.listItems.array = ItemTool.srv2Client(prizes, true);
  }

  private showChange(text: Label, arrow: Picture): void {
    const change = this.info.newVal - this.info.oldVal;
    text.text = change === 0 ? '不变' : change;
    arrow.visible = change !== 0;
    arrow.scaleY = change > 0 ? 1 : -1;
  }

  private showProgress(): void {
    const { view, info } = this;
    const { points, span } = progressIn(info.newId, info.newVal);
    showTier(info.newId, view.imgLev, view.labLev);
    view.prgUpLev.value = shareOf(points, span);
    view.prgDownLev.value = shareOf(info.newTmpVal, span);
    view.labPoints.text = `${points}/${span}`;
  }

  /** Both tiers part from one place. */
  private showNewTier(): void {
    const { imgLastLev, labLastLev, imgNewLev, labNewLev } = this.view;
    showTier(this.info.oldId, imgLastLev, labLastLev);
    showTier(this.info.newId, imgNewLev, labNewLev);
    moveIn(imgLastLev, lastLevX);
    moveIn(imgNewLev, newLevX);
  }

  private returnToLadder(): void {
    this.closeMe();
    SysRef.krManager.openMe();
  }

  private showStatistics(): void {
    const { fightresult } = this.info;
    this.closeMe();
    if (fightresult) showStatistics(fightresult);
  }
}

function showTier(id: number, icon: IconApe, name: Label): void {
  const tier = tierOf(id);
  icon.resID = tier?.icon ?? '';
  name.text = tier?.name ?? '';
}

function moveIn(icon: IconApe, x: number): void {
  tweener.clearAll(icon);
  icon.x = iconStart;
  tweener.to(icon, { x }, moveTime, { ease: Ease.linear });
}
