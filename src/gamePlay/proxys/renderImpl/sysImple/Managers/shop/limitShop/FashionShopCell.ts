import { type Box, clock, type Label, type List, type Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../../doors';
import { itemsOf } from '../../item/itemsOf';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { shopAtlas } from './bindShopTab';
import { getDiscRestT, getRestT, type SalePack } from './SalePack';

interface Controls {
  imgBg: Picture;
  imgAdv: Picture;
  boxModel: Box;
  listRwd: List;
  labOrigCost: Label;
  labRestT: Label;
  labDiscT: Label;
  btnBuy: ScaleButton;
  btnCombatView: ScaleButton;
}

const always = textColor.white;

/** A skin or a hero that is sold for money. */
export class FashionShopCell extends Cell<SalePack, Controls> {
  private shownModel: number | string | null = null;

  override built(): void {
    super.built();
    const { btnBuy, btnCombatView } = this.controls;
    btnBuy.on('click', this, this.buy);
    btnCombatView.on('click', this, () => doors.playStory?.(this.dataSource!.tpl.storyID, null));
  }

  protected override showRecord({ tpl, model }: SalePack): void {
    const { imgBg, imgAdv, listRwd, labOrigCost } = this.controls;
    imgBg.skin = ResLoader.getFullResUrl('uiAtlasClip', shopAtlas, tpl.bgRes);
    imgAdv.skin = ResLoader.getFullResUrl('uiAtlasClip', shopAtlas, tpl.advRes);
    listRwd.array = itemsOf(tpl.rwd);
    labOrigCost.text = `原价：${tpl.origPrice}`;
    this.showFigure(model);
    this.updateT();
  }

  /** Shows how long the pack and its lower price are left. */
  updateT(): void {
    const pack = this.dataSource;
    if (!pack) return;
    const { labRestT, labDiscT, labOrigCost, btnBuy } = this.controls;
    const { tpl } = pack;
    const reduced = getDiscRestT(pack, clock.now);
    showTime(labRestT, getRestT(pack, clock.now));
    if (!tpl.duraT) Object.assign(labRestT, { text: '永久', color: always });
    showTime(labDiscT, reduced, '特价');
    labDiscT.visible = labOrigCost.visible = reduced > 0;
    btnBuy.label = reduced > 0 ? tpl.discPrice : tpl.origPrice;
  }

  private showFigure(model: number | string): void {
    if (model === this.shownModel) return;
    const { boxModel } = this.controls;
    for (const figure of boxModel.children) figure.destroy();
    const figure = ModelType.getPanelFigure(model);
    if (figure) boxModel.addChild(figure);
    this.shownModel = model;
  }

  private buy(): void {
    const pack = this.dataSource!;
    const { tpl } = pack;
    if (getDiscRestT(pack, clock.now) > 0) EconomySrv.rechargeGoods(tpl.discGoodsID);
    else if (!tpl.duraT || getRestT(pack, clock.now) > 0) EconomySrv.rechargeGoods(tpl.origGoodsID);
    else SendMsgTools.message('该礼包活动时间已结束');
  }
}

function showTime(label: Label, left: number, before = ''): void {
  label.text = before + TimerServer.getDownStrBySec(left);
  label.color = TimerServer.getDownColor(left);
}
