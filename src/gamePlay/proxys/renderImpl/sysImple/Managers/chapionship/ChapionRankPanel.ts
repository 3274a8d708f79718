import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { chapionship4UI } from '#src/gamePlay/ui/chapionship/chapionship4UI';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ManagerBase } from '../ManagerBase';
import { ownPlace, type Ranked } from '../rank/shared/Ranked';
import { ChapionShipCmd } from './ChapionShipCmd';
import { showPhase } from './rounds';

const most = 128;
const none = '--';

/** Everybody who takes part, by points. */
export class ChapionRankPanel extends ManagerBase<chapionship4UI> {
  constructor() {
    super(chapionship4UI, 'chapionship.json');
  }

  override initManager(): void {
    this.bePageOf(SysRef.chapionShipManager, 'tabType', 3, 'boxContain');
    this.hear(ChapionShipCmd.MSG_CHAPION_RANK, this.showRanks);
  }

  override afterOpen(): void {
    this.refreshTime();
    this.refreshRanks();
  }

  /** Every round changes the points. */
  refreshRanks(): void {
    if (this.isOpen) this.sendRpcNotice(ChapionShipCmd.MSG_CHAPION_RANK, { infos: [] });
  }

  refreshTime(): void {
    if (this.view) showPhase(this.view);
  }

  private showRanks({ infos }: netData.pbClQueryChart): void {
    if (!this.view) return;
    const { listRank, boxInfo } = this.view;
    const rows = infos.slice(0, most).map(rowOf);
    const isListed = rows.some(({ name }) => name === LoginInfo.loginRole);
    const power = `${MyLogicData.getLevStr()}  战斗力: ${StrTools.getShortStr(MyLogicData.Ability.FightScore)}`;
    boxInfo.dataSource = { ...ownPlace(rows, none), ...(!isListed && { note: power }) };
    listRank.array = rows;
    listRank.visible = rows.length > 0;
  }
}

function rowOf(row: netData.pbClChartSingle, index: number): Ranked {
  return {
    rank: index + 1,
    name: row.name,
    value: row.championpoint,
    note: `${row.lev}级  战斗力: ${StrTools.getShortStr(row.fightscore)}`,
    head: FeatureTool.getIcon(row.headId, row.sex),
    border: row.headframeid,
    guid: row.onlyid,
  };
}
