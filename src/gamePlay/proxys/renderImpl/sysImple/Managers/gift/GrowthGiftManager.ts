import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { chengzhanglibaoUI } from '#src/gamePlay/ui/gift/chengzhanglibaoUI';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { GrowthGiftCmd } from './GrowthGiftCmd';
import { GrowthGiftTpl } from './GrowthGiftTpl';
import { type GrowthPack, livePacks } from './GrowthPack';

/** A little less than a day. */
const dayFrom = 86_000_000;
const minute = 60_000;

/** Packs for single heroes, whose parts open as the hero grows. */
export class GrowthGiftManager extends ManagerBase<chengzhanglibaoUI> {
  private _infos: netData.stSendHeroPacksInfo[] = [];

  /** The number of the pack that the player looks at. */
  private chosen = 0;

  constructor() {
    super(chengzhanglibaoUI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.GROWTH_GIFT, GrowthGiftTpl);
    this.hear(GrowthGiftCmd.RET_HEROPACKS_INFOS, this.updateInfo);
    this.hear(LogicCmd.DAY_PASSED, this.checkTip);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.onClick({ btnOpenHero: this.openHero });
    view.listOpt.selectEnable = true;
    view.listOpt.selectHandler = (index) => this.choose(index);
  }

  override afterOpen(): void {
    const { packs } = this;
    this.chosen = (packs.find(({ dot }) => dot) ?? packs[0])?.id ?? 0;
    this.view.listItem.scrollTo(0);
    this.renderPanel();
  }

  override afterClose(): void {
    countDown(this.view.labTime, 0);
  }

  private get packs(): GrowthPack[] {
    const rows = TplTable.getTbl(TplType.GROWTH_GIFT).getTplUnits();
    return livePacks(rows, this._infos, MyLogicData.data.serverNow);
  }

  private updateInfo({ infos }: netData.stSendHeroPacksInfos): void {
    this._infos = infos;
    this.renderPanel();
    this.checkTip();
  }

  protected override checkTip(): void {
    const { packs } = this;
    SysRef.actEntranceManager.setBtnState(BtnID.GROWTH_GIFT, packs.length > 0, this);
    RDBinder.sendTip(
      this,
      RDType.GROWTH_GIFT,
      packs.some(({ dot }) => dot),
    );
  }

  // ---- the window ----

  private choose(index: number): void {
    const pack = this.view.listOpt.array?.[index];
    if (!pack || pack.id === this.chosen) return;
    this.chosen = pack.id;
    this.view.listItem.scrollTo(0);
    this.renderPanel();
  }

  /** Closes the window once the pack has ended. */
  private renderPanel(): void {
    if (!this.isOpen) return;
    const { listOpt, listItem, labTime } = this.view;
    const { packs } = this;
    const index = packs.findIndex(({ id }) => id === this.chosen);
    const pack = packs[index];
    if (!pack) {
      this.closeMe();
      return;
    }
    listOpt.array = packs;
    listOpt.selectedIndex = index;
    listItem.array = keepPlaces(listItem, pack.parts, ({ info }) => info);
    const left = (pack.ends - MyLogicData.data.serverNow) * 1000;
    countDown(labTime, left, { format: formatOf, tinted: true, ended: () => this.end() });
  }

  private end(): void {
    this.checkTip();
    this.closeMe();
  }

  private openHero(): void {
    const pack = this.packs.find(({ id }) => id === this.chosen);
    if (pack) openDoor('openHeroSkins', CardTool.getNewCard(pack.heroId));
  }
}

function formatOf(left: number): string {
  if (left >= dayFrom) return '[day]天[hh]小时';
  return left >= minute ? '[hh]小时[mm]分钟' : '[mm]分钟[ss]秒';
}
