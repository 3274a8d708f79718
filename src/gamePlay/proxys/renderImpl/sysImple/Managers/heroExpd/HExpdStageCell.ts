import type { Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import type { StageRecord } from './ExpeditionMap';
import { HExpdStageType } from './HExpdStageType';

interface Controls {
  imgEvent: Picture;
  imgCP: Sprite;
  labCP: Label;
  imgTipSelect: Sprite;
  boxModel: Sprite;
  /** The ways to the next level. */
  wayLeft: Sprite;
  wayUp: Sprite;
  wayRight: Sprite;
}

/** A fight is won, and a buff waits to be chosen. */
const won = 1;

const icons: { readonly [kind: number]: string | undefined } = {
  [HExpdStageType.MOB]: 'img_putong.png',
  [HExpdStageType.ELITE]: 'img_jingying.png',
  [HExpdStageType.SHOP]: 'img_shangdian.png',
  [HExpdStageType.FUNTAIN]: 'img_quanshui.png',
  [HExpdStageType.REVIVE]: 'img_fuhuo.png',
  [HExpdStageType.TAVERN]: 'img_jiuguan.png',
  [HExpdStageType.BOSS]: 'img_boss.png',
  [HExpdStageType.TREASURE]: 'img_box.png',
  [HExpdStageType.PORTAL]: 'img_chuansong.png',
};

function iconOf({ nType, nState }: StageRecord): string {
  const waits = HExpdStageType.isFight(nType) && nState === won;
  const icon = waits ? 'img_xbuff.png' : icons[nType];
  return icon ? ResLoader.getFullResUrl('uiAtlasClip', 'yuanzheng', icon) : '';
}

/** A stage of the expedition's map. */
export class HExpdStageCell extends Cell<StageRecord, Controls> {
  override built(): void {
    super.built();
    this.controls.imgEvent.on('click', this, this.choose);
  }

  protected override showRecord(stage: StageRecord): void {
    const { imgEvent, imgCP, labCP, imgTipSelect, wayLeft, wayUp, wayRight } = this.controls;
    const map = SysRef.heroExpdManager.map!;
    const isOwn = map.isOwn(stage);
    const canOper = map.canOper(stage) && !isOwn;
    const ways = map.waysFrom(stage);
    this.visible = stage.nType !== HExpdStageType.ABANDONED;
    imgEvent.visible = canOper;
    imgEvent.skin = iconOf(stage);
    imgTipSelect.visible = canOper && map.canMove(stage.lev, stage.pos);
    imgCP.visible = canOper && HExpdStageType.isFight(stage.nType) && stage.nState !== won;
    labCP.text = StrTools.getShortStr(stage.nParm);
    wayLeft.visible = ways.includes(-1);
    wayUp.visible = ways.includes(0);
    wayRight.visible = ways.includes(1);
    this.placeFigure(isOwn);
  }

  /** There is one figure on the whole map. */
  private placeFigure(isOwn: boolean): void {
    const { boxModel } = this.controls;
    const figure = SysRef.heroExpdManager.myFigure;
    if (!figure) return;
    if (isOwn) boxModel.addChild(figure);
    else if (figure.parent === boxModel) boxModel.removeChild(figure);
  }

  private choose(): void {
    if (this.dataSource) SysRef.heroExpdManager.chooseStage(this.dataSource);
  }
}
