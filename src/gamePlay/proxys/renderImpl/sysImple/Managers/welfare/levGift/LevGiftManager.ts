import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { shengjiyouliUI } from '#src/gamePlay/ui/welfare/shengjiyouliUI';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { ActivityType } from '../../activity/ActivityType';
import { ActivityImpl } from '../../activity/shared/ActivityImpl';
import { timeLeft } from '../../activity/shared/entries';
import { WelfareActType } from '../WelfareActType';
import { isWaiting, type LevGift } from './LevGiftCell';

const day = 86_400_000;
const hour = 3_600_000;
const minute = 60_000;

/** The page with gifts for levels; of each there are only so many for the whole server. */
export class LevGiftManager extends ActivityImpl<shengjiyouliUI> {
  constructor() {
    super(shengjiyouliUI, 'fuli.json');
  }

  override get MAIN_TYPE(): number {
    return ActivityType.WELFARE;
  }

  override get SUB_TYPE(): number {
    return WelfareActType.LEV_GIFT;
  }

  override get Master() {
    return SysRef.welfareManager;
  }

  override initPanel(): void {
    super.initPanel();
    this.onClick({ btnSP: () => openManager(SysRef.spMallManager) });
  }

  private get gifts(): LevGift[] {
    const left = new Map(this._info?.infos.map(({ subid, oavalue }) => [subid, oavalue]));
    return this.entries.map((entry) => ({ ...entry, val: left.get(entry.tpl.subID) ?? 0 }));
  }

  protected override renderPanel(): void {
    if (!this.view) return;
    const { listRwds, labTime } = this.view;
    listRwds.array = keepPlaces(listRwds, this.gifts.sort(inOrder), ({ tpl }) => tpl);
    countDown(labTime, timeLeft(this._info!), {
      format: (left) => this.formatOf(left),
      ended: () => this.Master.askAgain(),
    });
  }

  protected override tellWindow(): void {
    this.sendDot(this.gifts.some(isWaiting));
  }

  private formatOf(left: number): string {
    this.view.labTime.color = left > hour ? textColor.goodLight : textColor.badLight;
    if (left > day) return '[day]天[hh]小时';
    if (left > hour) return '[hh]小时[mm]分';
    return left > minute ? '[mm]分[ss]秒' : '[s]秒';
  }
}

/** What was taken is last, what can be taken first. */
function inOrder(one: LevGift, other: LevGift): number {
  return (
    Number(one.hasGet) - Number(other.hasGet) ||
    Number(other.canGet) - Number(one.canGet) ||
    one.tpl.subID - other.tpl.subID
  );
}
