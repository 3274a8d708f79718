import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { changeappearance3UI } from '#src/gamePlay/ui/feature/changeappearance3UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CardCmd } from '../card/cmd/CardCmd';
import { ManagerBase } from '../ManagerBase';
import type { BorderRow } from './BorderCell';
import { type PortBorderInfo, PortBorderTpl } from './PortBorderTpl';
import { FeatureTool } from './shared/FeatureTool';

/** Everybody has it. */
const plain = 0;

const day = 86_400;

/** The borders of portraits: which the player has, and the page that lists them. */
export class BorderSetManager extends ManagerBase<changeappearance3UI> {
  /** Ends of the player's borders, in seconds of the server's clock, by border ids. */
  private readonly ends = new Map<number, number>();
  private rows: PortBorderInfo[] = [];

  constructor() {
    super(changeappearance3UI, 'xingxiang.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.PORT_BORDER, PortBorderTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.ends.clear();
      this.rows = TplTable.getTbl(TplType.PORT_BORDER).getTplUnits();
      this.rows.sort((a, b) => a.sortIndex - b.sortIndex);
    });
    this.hear(CardCmd.UPDATE_PORT_BORDER, this.takeBorders);
    this.onCall(UINotice.AVATAR_FEATURE_CHANGE, this.refresh);
    this.bePageOf(SysRef.featureManager, 'tabFeature', 1, 'boxContent');
  }

  /** Whether the player can wear a border now. */
  isActive(id: number): boolean {
    if (id === plain) return true;
    const row = TplTable.getTbl(TplType.PORT_BORDER).findTplInfo(id);
    const end = this.ends.get(id);
    if (!row || end === undefined) return false;
    return !row.expireT || end > MyLogicData.data.serverNow;
  }

  /** The second in which a border of the player is over; 0 for never, or for none. */
  getExpreT(id: number): number {
    return this.ends.get(id) ?? 0;
  }

  private takeBorders({ infos }: netData.pbHeadFrameSync): void {
    for (const { itemid, itemcount } of infos) this.ends.set(itemid, itemcount);
    this.refresh();
  }

  // ---- the page ----

  override initPanel(): void {
    const { boxTips, listBorder } = this.view;
    this.place({ free: true });
    boxTips.visible = false;
    listBorder.on('change', this, this.showChoice);
    this.onClick({ btnChange: this.change });
  }

  override afterOpen(): void {
    this.refresh();
    const { listBorder } = this.view;
    if (listBorder.selectedIndex < 0) listBorder.selectedIndex = 0;
  }

  /** Lists the borders anew; the selected one stays selected. */
  private refresh(): void {
    if (!this.view) return;
    const { listBorder } = this.view;
    const chosen = this.choice?.row.id;
    const worn = FeatureTool.getMyCosBorderID();
    const rows = this.rows.map((row): BorderRow => {
      return { row, worn: row.id === worn, active: this.isActive(row.id) };
    });
    const rank = (one: BorderRow) => 2 * Number(one.worn) + Number(one.active);
    listBorder.array = rows.sort((a, b) => rank(b) - rank(a));
    const index = rows.findIndex(({ row }) => row.id === chosen);
    if (index === listBorder.selectedIndex) this.showChoice();
    else listBorder.selectedIndex = index;
  }

  private get choice(): BorderRow | null | undefined {
    const { listBorder } = this.view;
    return listBorder.array?.[listBorder.selectedIndex];
  }

  private showChoice(): void {
    const { choice, view } = this;
    view.boxTips.visible = view.btnChange.visible = !!choice;
    if (!choice) return;
    const { row, active, worn } = choice;
    view.imgIcon.resID = SexType.getMyIcon();
    view.labName.text = row.name;
    view.labDesc.innerHTML = StrTools.formatHTML(row.desc);
    view.labRestT.text = this.restOf(row);
    view.labRestT.color = active ? textColor.good : textColor.bad;
    view.btnChange.visible = !worn && (active || !!row.action);
    view.btnChange.label = active ? '更换' : '前往';
    FeatureTool.setCosPortBorder(view.imgBorder, row.id);
  }

  private restOf({ id, expireT }: PortBorderInfo): string {
    const end = this.ends.get(id);
    if (end === undefined) return id === plain ? '永久' : '未获得';
    if (!expireT) return '永久';
    const rest = end - MyLogicData.data.serverNow;
    if (rest <= 0) return '已过期';
    const format = rest >= day ? '[day]天[h]小时' : '[h]小时[m]分';
    return TimerServer.formatByMiniSec(format, rest * 1000, true);
  }

  private change(): void {
    const { choice } = this;
    if (!choice) SendMsgTools.message('未选择头像框');
    else if (choice.active) SysRef.roleInfoManager.changeSetting('headframeid', choice.row.id);
    else doors.doAction?.(choice.row.action);
  }
}
