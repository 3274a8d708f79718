import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { chongzhizi2UI } from '#src/gamePlay/ui/recharge/chongzhizi2UI';
import { itemsOf } from '../item/itemsOf';
import { ManagerBase } from '../ManagerBase';
import { canSeeVip } from '../vip/shared/vipLevels';
import { ChoicenessCmd } from './ChoicenessCmd';

/** What each VIP level gives every day; the player takes that of his own. */
export class DailyFreePanel extends ManagerBase<chongzhizi2UI> {
  /** The level whose reward was taken today, 0 before. */
  private taken = 0;

  private level = 0;

  constructor() {
    super(chongzhizi2UI);
  }

  /** With `refresh` the open window goes on at the player's own level. */
  showMe(taken: number, refresh = false): void {
    this.taken = taken;
    if (refresh) this.curVip = ownLevel();
    else this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnGet: this.take,
      btnPrev: () => this.turn(-1),
      btnNext: () => this.turn(1),
    });
  }

  override afterOpen(): void {
    this.curVip = ownLevel();
  }

  get curVip(): number {
    return this.level;
  }

  set curVip(level: number) {
    const { view, taken } = this;
    this.level = level;
    view.labVip.text = StrTools.getVIPStr(level);
    view.listRwd.array = itemsOf(rowOf(level)?.dailyRwd ?? '');
    view.btnGet.visible = level === (taken || MyLogicData.VipLev);
    view.btnGet.disabled = taken > 0;
    view.btnGet.label = taken ? '已领取' : '领取';
    view.btnPrev.visible = level > 1;
    view.btnNext.visible = canShow(level + 1);
  }

  private take(): void {
    this.sendRpcNotice(ChoicenessCmd.REQ_DAILY, {});
  }

  private turn(by: number): void {
    if (canShow(this.level + by)) this.curVip += by;
  }
}

/** Without a VIP level the player sees what the first one gives. */
const ownLevel = () => Math.max(1, MyLogicData.VipLev);

const rowOf = (level: number) => TplTable.getTbl(TplType.VIP_CONFIG).findTplInfo(level);

const canShow = (level: number) => level > 0 && canSeeVip(level) && !!rowOf(level);
