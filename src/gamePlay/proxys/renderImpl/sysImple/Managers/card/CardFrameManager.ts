import { UINotice } from '#src/game/bry/render/UINotice';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { kapaiUI } from '#src/gamePlay/ui/card/kapaiUI';
import { doors } from '../../doors';
import { HExpdTavernTpl } from '../heroExpd/HExpdTavernTpl';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { EquipSuitTpl } from './equip/EquipSuitTpl';
import { FmtTpl } from './format/FmtTpl';
import { openHeroDoors } from './heroDoors';
import { CardAttrTpl } from './tpl/CardAttrTpl';
import { CardBackTpl } from './tpl/CardBackTpl';
import { CardBagTpl } from './tpl/CardBagTpl';
import { CardFeatureTpl } from './tpl/CardFeatureTpl';
import { CardLevTpl } from './tpl/CardLevTpl';
import { CardQuaTpl } from './tpl/CardQuaTpl';
import { CardTpl } from './tpl/CardTpl';

/** The window around the pages of heroes. It brings the tables that all hero screens read. */
export class CardFrameManager extends ManagerBase<kapaiUI> {
  constructor() {
    super(kapaiUI, 'kapai.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CARD, CardTpl);
    this.registerTplParser(TplType.CARD_BAG, CardBagTpl);
    this.registerTplParser(TplType.CARD_LEV, CardLevTpl);
    this.registerTplParser(TplType.CARD_QUA, CardQuaTpl);
    this.registerTplParser(TplType.FMT, FmtTpl);
    this.registerTplParser(TplType.CARD_ATTR, CardAttrTpl);
    this.registerTplParser(TplType.CARD_BACK, CardBackTpl);
    this.registerTplParser(TplType.EQUIP_SUIT, EquipSuitTpl);
    this.registerTplParser(TplType.CARD_FEATURE, CardFeatureTpl);
    this.registerTplParser(TplType.HERO_EXPD_TAVERN, HExpdTavernTpl);
    openHeroDoors();
    this.onCall(UINotice.UPDATE_WEALTH, () => doors.refreshHero?.());
  }

  override initPanel(): void {
    const { imgTipCard, imgTipLibra } = this.view;
    this.place({ noTween: true });
    RDBinder.bindRD(imgTipCard, RDType.CARD_BAG);
    RDBinder.bindRD(imgTipLibra, RDType.CARD_LIBRA);
  }
}
