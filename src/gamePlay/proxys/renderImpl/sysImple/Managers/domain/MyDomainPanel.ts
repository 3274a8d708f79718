import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { xunbao4UI } from '#src/gamePlay/ui/domain/xunbao4UI';
import { SysRef } from '../../SysRef';
import type { Partner } from '../arena/PartnerItem';
import { ManagerBase } from '../ManagerBase';
import { askDomain, ownArea } from './askDomain';
import { cellRow } from './cells';
import type { CellInfo } from './DomainInfoTpl';
import { DomainOperType } from './DomainOperType';
import { defendersOf, powerOf } from './defenders';
import { perMinute } from './EarningCell';
import { foundItems } from './earnings';

/** A cell that the player holds. */
export interface OwnCell {
  tpl: CellInfo;
  card: Partner[];
  cp: number;
  /** The second of the server from which it earns. */
  time: number;
  /** What has been earned since then. */
  rwd: ItemRecord[];
}

/** All that earns for the player: the own territory, and the cells that he holds. */
export class MyDomainPanel extends ManagerBase<xunbao4UI> {
  private cells!: netData.pbTerritoryAllMyCellInfo;

  constructor() {
    super(xunbao4UI, 'xunbao.json');
  }

  showMe(cells: netData.pbTerritoryAllMyCellInfo, refresh = false): void {
    this.cells = cells;
    if (refresh) this.redraw();
    else this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labName.text = TplTable.getTbl(TplType.DOMAIN_TYPE).findTplInfo(ownArea)?.name ?? '';
    this.onClick({
      btnIntro: () => SysRef.domainManager.showHelp(),
      btnGetRwd: () => askDomain(DomainOperType.REQ_RWD, ownArea),
    });
  }

  override afterOpen(): void {
    this.redraw();
    SysRef.domainManager.askEarnings();
  }

  private redraw(): void {
    const { view } = this;
    const { domainManager } = SysRef;
    const { level, settlements } = domainManager.ownTerritory;
    const cells = this.cells.infos.flatMap(ownCellOf);
    view.listRwd.array = level ? perMinute(domainManager.getEarn(level)) : [];
    view.listItem.array = level ? domainManager.getEarn(level, settlements, 0) : [];
    view.listDomain.array = cells;
    view.labNobody.visible = cells.length === 0;
    view.labTime.text = domainManager.maxTime;
  }
}

/** Nothing for a cell that the tables lack. */
function ownCellOf(detail: netData.pbTerritoryCellDetail): OwnCell[] {
  const tpl = cellRow(detail.areatype, detail.cellindex);
  if (!tpl) return [];
  const card = defendersOf(detail);
  const earned = SysRef.domainManager.getEarn(tpl, detail.formulacounter, 1);
  const rwd = [...earned, ...foundItems(detail.formulaitems)];
  return [{ tpl, card, cp: powerOf(card), time: detail.snatchstarttime, rwd }];
}
