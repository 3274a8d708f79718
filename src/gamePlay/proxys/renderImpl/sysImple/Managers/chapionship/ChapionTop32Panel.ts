import { chapionship3UI } from '#src/gamePlay/ui/chapionship/chapionship3UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { finalFights, groupFights, treeOf } from './bracket';
import { ChapionShipCmd } from './ChapionShipCmd';
import { GroupType } from './GroupType';
import { PeriodType } from './PeriodType';
import { RecordInfoPanel } from './RecordInfoPanel';
import { showOpening, showPhase } from './rounds';
import type { Fight } from './sides';

const groupTrees = ['box1', 'box2', 'box3', 'box4', 'box5', 'box6', 'box7'] as const;
const finalTree = ['boxTop4_1', 'boxTop4_2', 'boxTop4_3'] as const;
const groups = 4;

/** The trees of the last 32, a group at a time, and of the last 4. */
export class ChapionTop32Panel extends ManagerBase<chapionship3UI> {
  private fights: readonly Fight[] = [];
  private group: number = GroupType.GROUP_A;

  constructor() {
    super(chapionship3UI, 'chapionship.json');
  }

  private get period(): number {
    return this.view.tabTop.selectedIndex === 1 ? PeriodType.TOP_4 : PeriodType.TOP_32;
  }

  override initManager(): void {
    this.bePageOf(SysRef.chapionShipManager, 'tabType', 2, 'boxContain');
    this.hear(ChapionShipCmd.MSG_CHAPION_INFO, this.takeFights);
  }

  override initPanel(): void {
    const { tabTop } = this.view;
    tabTop.selectedIndex = 0;
    tabTop.on('change', this, this.choosePeriod);
    this.onClick({
      btnLast: () => this.turn(-1),
      btnNext: () => this.turn(1),
      btnQuiz: () => this.sendRpcNotice(ChapionShipCmd.REQ_ALLQUIZ_INFO),
    });
  }

  override afterOpen(): void {
    this.refreshTime();
    this.show();
    this.ask();
  }

  override afterClose(): void {
    RecordInfoPanel.getMe().closeMe();
  }

  refreshTime(): void {
    if (!this.view) return;
    showPhase(this.view);
    showOpening(this.view);
  }

  /** The results of a round are told without the trees: they are asked for again. */
  refreshTrees(): void {
    if (this.isOpen) this.ask();
  }

  private choosePeriod(): void {
    this.group = GroupType.GROUP_A;
    this.fights = [];
    RecordInfoPanel.getMe().closeMe();
    this.show();
    this.ask();
  }

  private ask(): void {
    this.sendRpcNotice(ChapionShipCmd.MSG_CHAPION_INFO, { period: this.period, infos: [] });
  }

  /** An answer that names the other tab's period comes too late. */
  private takeFights({ period, infos }: netData.pbClQueryFightInfo): void {
    if (!this.view || (period && period !== this.period)) return;
    this.fights = infos;
    this.show();
  }

  private turn(by: number): void {
    this.group = ((this.group - 1 + by + groups) % groups) + 1;
    this.show();
  }

  private show(): void {
    const { view } = this;
    const isTop32 = this.period === PeriodType.TOP_32;
    const group = isTop32 ? this.group : GroupType.NULL;
    const fights = this.fights.filter((fight) => fight.group === group);
    const isKnown = fights.length > 0;
    view.labNone.visible = !isKnown;
    view.boxTop32.visible = isKnown && isTop32;
    view.boxTop4.visible = isKnown && !isTop32;
    for (const control of [view.btnLast, view.btnNext, view.labGroup]) {
      control.visible = isKnown && isTop32;
    }
    view.labGroup.text = GroupType.getGroupName(group);
    const tree = treeOf(fights, isTop32 ? groupFights : finalFights);
    for (const [at, name] of (isTop32 ? groupTrees : finalTree).entries()) {
      view[name].dataSource = tree[at];
    }
  }
}
