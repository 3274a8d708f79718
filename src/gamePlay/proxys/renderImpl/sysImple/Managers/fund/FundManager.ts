import { timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { jijinUI } from '#src/gamePlay/ui/fund/jijinUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { sellForMoney } from '../recharge/shared/sellForMoney';
import { Fund, inOrder } from './Fund';
import { FundCmd } from './FundCmd';
import { type FundInfo, FundTpl } from './FundTpl';

/** Frames between two looks at how far the player has come. */
const checkFrames = 200;

/** Funds are bought once, and pay for what the player reaches. */
export class FundManager extends ManagerBase<jijinUI> {
  /** The rows of each kind. */
  private _tplDic: FundInfo[][] = [];

  /** The grades that were bought, by kind and grade. */
  private readonly _grade = new Map<string, netData.pbFundsInfo>();

  constructor() {
    super(jijinUI, 'jijin.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.FUND, FundTpl);
    this.hear(FundCmd.MSG_FUND, this.refreshFund);
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.begin);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.initTpl);
    this.onCall(UINotice.PLAYER_LEVEL_CHANGE, this.refreshData);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.listType.selectHandler = () => this.showFund();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.FUND);
  }

  override afterOpen(): void {
    this.view.listType.selectedIndex = Math.max(this.view.listType.selectedIndex, 0);
    this.showFund();
  }

  private showFund(): void {
    this.renderPanel();
    this.view.listItem.scrollTo(0);
  }

  /** The player has come further. */
  refreshData(): void {
    if (this.isOpen) this.renderPanel();
    this.checkTip();
  }

  private initTpl(): void {
    const rows = TplTable.getTbl(TplType.FUND).getTplUnits();
    const types = [...new Set(rows.map(({ type }) => type))].sort((a, b) => a - b);
    this._tplDic = types.map((type) => rows.filter((row) => row.type === type));
  }

  private begin(): void {
    timer.frameLoop(checkFrames, this, this.checkTip);
  }

  private refreshFund({ info }: netData.pbFundsInfos): void {
    for (const state of info) this._grade.set(`${state.type} ${state.step}`, state);
    this.refreshData();
  }

  private get funds(): Fund[] {
    const states = [...this._grade.values()];
    return this._tplDic.map(
      (rows) => new Fund(rows, states, SysRef.othersManager.getValByType(rows[0]!.type)),
    );
  }

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.FUND);
    SysRef.actEntranceManager.setBtnState(BtnID.FUND, open, this);
    RDBinder.sendTip(this, RDType.FUND, open && this.funds.some(({ tip }) => tip));
  }

  private renderPanel(): void {
    const { listType, listItem, btnBuy } = this.view;
    const { funds } = this;
    listType.array = funds.map(({ tip }, index) => ({
      fund: { resID: this._tplDic[index]![0]!.tabRes },
      tip: { visible: tip },
    }));
    const fund = funds[listType.selectedIndex];
    if (!fund) return;
    const { rewards, act } = fund.shown;
    listItem.array = keepPlaces(listItem, inOrder(rewards), ({ row }) => row);
    sellForMoney(btnBuy, rewards[0]!.row.rechargeid, { soldOut: act && '已购买' });
  }
}
