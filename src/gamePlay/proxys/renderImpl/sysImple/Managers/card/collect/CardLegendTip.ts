import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { tujian1UI } from '#src/gamePlay/ui/card/tujian1UI';
import { SysRef } from '../../../SysRef';
import { TipsBase } from '../../tips/TipsBase';
import type { Card } from '../cardBase/Card';
import { HeroFigure } from '../cardBase/HeroFigure';
import { CardCamp } from '../type/CardCamp';
import { CardLibraCmd } from './CardLibraCmd';

/** The story of a hero, and the reward for having had it. */
export class CardLegendTip extends TipsBase<Card, tujian1UI> {
  private figure!: HeroFigure;

  constructor() {
    super(tujian1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.figure = new HeroFigure(this.view.boxModel);
    this.onClick({
      boxHero: () => this.figure.stir(),
      btnGet: () =>
        this.sendRpcNotice(CardLibraCmd.REQ_GET, { retcode: 0, heroId: this._info.CardID }),
    });
  }

  override beforeOpen(): boolean {
    const told = (this.row?.desc ?? '0') !== '0';
    if (!told) SendMsgTools.message('该英雄尚无人物志');
    return told;
  }

  override renderInfo(): void {
    const { labName, htmlDesc, imgScene, labPrize, imgPrize } = this.view;
    const card = this._info;
    const { desc, yb } = this.row!;
    labName.text = `【${card.Tpl.title} ${card.Name}】`;
    htmlDesc.innerHTML = StrTools.formatHTML(desc);
    imgScene.skin = ResLoader.getFullResUrl('uiCommon', CardCamp.getBgRes(card.Camp));
    this.figure.show(card.Tpl.uiModel);
    imgPrize.visible = yb > 0;
    labPrize.text = yb;
    this.refresh();
  }

  /** The button shows whether the reward has been taken; the server answers to all else. */
  refresh(): void {
    if (!this.view) return;
    const { CardID } = this._info;
    this.view.btnGet.visible = !SysRef.cardLibraManager.hasGet(CardID);
    this.view.imgTip.visible = SysRef.cardLibraManager.isTip(CardID);
  }

  private get row() {
    return TplTable.getTbl(TplType.LIBRA_RWD).findTplInfo(this._info.CardID);
  }
}
