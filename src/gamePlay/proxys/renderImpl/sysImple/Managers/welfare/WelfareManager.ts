import type { Button, List, Sprite } from '#engine';
import { fuliUI } from '#src/gamePlay/ui/welfare/fuliUI';
import { SysRef } from '../../SysRef';
import { ActivityType } from '../activity/ActivityType';
import { ActFrameManager } from '../activity/shared/ActFrameManager';
import type { ActTabCell } from '../activity/shared/ActTabCell';
import { FunID } from '../funcOpen/FunID';
import { BtnID } from '../funEntrance/BtnID';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { WealLeapManager } from './leap/WealLeapManager';

/** Room between the tabs of pages and those of events. */
const space = 6;

/** The window of the daily gifts: pages of its own, and one for each event among them. */
export class WelfareManager extends ActFrameManager<fuliUI> {
  constructor() {
    super(fuliUI, 'fuli.json');
  }

  override get MainID(): readonly number[] {
    return [ActivityType.WELFARE];
  }

  override get ButtonID(): number {
    return BtnID.WELFARE;
  }

  override get RdType(): number {
    return RDType.WELFARE;
  }

  override get ActList(): List<ActTabCell> | null {
    return this.view?.listTab ?? null;
  }

  override get contentBox(): Sprite {
    return this.view.boxAct;
  }

  /** Events have to wait for a tap: the window opens on a page of its own. */
  protected override get showsOther(): boolean {
    return this.view.listTab.selectedIndex < 0;
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ noTween: true });
    view.btnSignin.tag = 'sign';
    view.btnMonth.tag = 'month';
    view.btnLeap.tag = 'leap';
    view.btnCode.tag = 'code';
    view.tabWelfare.on('change', this, this.onTabWelSelect);
    RDBinder.bindRD(view.imgTipSign, RDType.SIGN_IN);
    RDBinder.bindRD(view.imgTipMonth, RDType.MONTH_CARD);
    RDBinder.bindRD(view.imgTipLeap, RDType.WEAL_LEAP);
  }

  override afterOpen(): void {
    super.afterOpen();
    this.refreshTab();
    if (!this.opensForPage) this.view.tabWelfare.selectedIndex = 0;
  }

  override afterClose(): void {
    super.afterClose();
    this.view.tabWelfare.selectedIndex = -1;
  }

  /** Shows the tabs of the pages that the player may open. */
  private refreshTab(): void {
    const { tabWelfare, listTab, btnSignin, btnMonth, btnLeap, btnCode } = this.view;
    const { funcopenManager } = SysRef;
    const tabs: [Button, open: boolean][] = [
      [btnSignin, funcopenManager.sysAvailable(FunID.SIGN)],
      [btnMonth, funcopenManager.sysAvailable(FunID.MONTH_CARD)],
      [btnLeap, WealLeapManager.isOpen],
      [btnCode, true],
    ];
    for (const [button] of tabs) tabWelfare.removeChild(button);
    for (const [button, open] of tabs) if (open) tabWelfare.addItem(button.pos(0, 0));
    const end = Math.max(...tabWelfare.items.map(({ x, width }) => x + width));
    listTab.x = tabWelfare.x + end + space;
  }

  private onTabWelSelect(): void {
    const { tabWelfare, listTab } = this.view;
    if (tabWelfare.selectedIndex >= 0) listTab.selectedIndex = -1;
  }

  protected override onTabSelect(index: number): void {
    super.onTabSelect(index);
    const { tabWelfare, boxAct, boxContent } = this.view;
    if (index >= 0) tabWelfare.selectedIndex = -1;
    else if (this.isOpen && tabWelfare.selectedIndex < 0) tabWelfare.selectedIndex = 0;
    boxAct.visible = index >= 0;
    boxContent.visible = index < 0;
  }
}
