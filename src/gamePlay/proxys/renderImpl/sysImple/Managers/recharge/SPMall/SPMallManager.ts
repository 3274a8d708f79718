import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { tequanlibaoUI } from '#src/gamePlay/ui/recharge/tequanlibaoUI';
import { SysRef } from '../../../SysRef';
import { ChoicenessCmd } from '../../choiceness/ChoicenessCmd';
import type { ChoicenessInfo } from '../../choiceness/ChoicenessTpl';
import { ManagerBase } from '../../ManagerBase';
import { SPMallCmd } from './SPMallCmd';
import { type SPMallInfo, SPMallTpl } from './SPMallTpl';

/** Rows of the daily packs that are sold here. */
const mallPacks = 3;

type Owned = ReadonlyMap<number, { time: number }>;

/** Sells privileges, and answers other screens which of them the player has. */
export class SPMallManager extends ManagerBase<tequanlibaoUI> {
  /** The constants with the levels that open the packs, one after the other. */
  static readonly OPEN_LEV = [316, 317, 318, 319];

  private packs: readonly ChoicenessInfo[] = [];

  /** What the list of daily packs tells of them, and that of the privileges themselves. */
  private bought: Owned = new Map();
  private privileges: Owned = new Map();

  constructor() {
    super(tequanlibaoUI, 'vip.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.SP_MALL, SPMallTpl);
    this.hear(ChoicenessCmd.MSG_CHOICE, ({ infos }) => {
      this.bought = new Map(infos.map(({ itemid, endtime }) => [itemid, { time: endtime }]));
      this.refresh();
    });
    this.hear(SPMallCmd.MSG_MALL_INFO, ({ infos }) => {
      this.privileges = new Map(infos.map((one) => [one.tequanmallid, { time: one.endtime }]));
      this.refresh();
    });
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.packs = TplTable.getTbl(TplType.CHOICENESS).getTplUnits({ type: mallPacks });
    });
    this.bePageOf(SysRef.rechargeFrame, 'tabRecharge', 3, 'boxRecharge');
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  /** How much of an `SPType` the player has; what has run out counts until the server says so. */
  getValueByType(spType: number): number {
    return this.owned().reduce((sum, { privs }) => sum + (privs[spType] ?? 0), 0);
  }

  /** The second at which an `SPType` ends, -1 for never, and 0 without it. */
  getTimeByType(spType: number): number {
    const row = this.owned().find(({ privs }) => privs[spType]);
    if (!row) return 0;
    return row.time ? this.privileges.get(row.id)!.time : -1;
  }

  private owned(): SPMallInfo[] {
    if (!this.privileges.size) return [];
    const rows = TplTable.getTbl(TplType.SP_MALL).getTplUnits();
    return rows.filter(({ id }) => this.privileges.has(id));
  }

  private refresh(): void {
    if (this.view) this.renderPanel();
    SysRef.quickHuntManager?.renderHuntInfo();
  }

  private renderPanel(): void {
    const level = MyLogicData.getLevel();
    const shown = SPMallManager.OPEN_LEV.flatMap((constant, place) => {
      const tpl = this.packs[place];
      return tpl && level >= constantOf(constant) ? [tpl] : [];
    });
    this.view.listItem.array = shown.map((tpl) => ({
      tpl,
      data: this.bought.get(tpl.index) ?? this.privileges.get(tpl.index) ?? null,
    }));
  }
}
