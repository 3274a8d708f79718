import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fubenshilian6UI } from '#src/gamePlay/ui/EndlessPractice/fubenshilian6UI';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import type { Claim, ClaimState } from '../Others/runtime/ClaimCell';
import { takenLast } from '../Others/takenLast';
import { type Band, bandsOf } from '../rank/shared/bands';
import { EndlessCmd } from './EndlessCmd';
import type { EndlessInfo } from './EndlessTpl';
import { RankPanelType } from './RankPanelType';

/** The rewards of the endless trial: for the first time, for places, and for each day. */
export class RwdPanel extends ManagerBase<fubenshilian6UI> {
  constructor() {
    super(fubenshilian6UI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.tabRank.selectedIndex = RankPanelType.SUPER;
    this.view.tabRank.on('change', this, this.drawTop);
  }

  override afterOpen(): void {
    this.drawTop();
  }

  /** The server has told what was taken. */
  refresh(): void {
    if (this.isOpen) this.draw();
  }

  private drawTop(): void {
    this.draw();
    this.view.listSuper.scrollTo(0);
    this.view.listRwd.scrollTo(0);
  }

  private draw(): void {
    const { tabRank, listSuper, listRwd } = this.view;
    const isSuper = tabRank.selectedIndex === RankPanelType.SUPER;
    listSuper.visible = isSuper;
    listRwd.visible = !isSuper;
    if (isSuper) listSuper.array = takenLast(listSuper, this.claims);
    else listRwd.array = tabRank.selectedIndex === RankPanelType.RANK ? this.places : this.days;
  }

  private get claims(): Claim[] {
    return SysRef.endlessPractice.superWaves.map((row) => this.claimOf(row));
  }

  private claimOf({ wave, firstRwd }: EndlessInfo): Claim {
    const { topFloor, claimed } = SysRef.endlessPractice;
    const reached: ClaimState = topFloor >= wave ? 'ready' : 'open';
    return {
      text: `通过第${wave}关`,
      rewards: ItemTool.splitAsItems(firstRwd),
      progress: [topFloor, wave],
      state: claimed.includes(wave) ? 'taken' : reached,
      take: () => this.sendRpcNotice(EndlessCmd.REQ_FIRST_RWD, { index: wave }),
    };
  }

  private get places(): Band[] {
    const rows = TplTable.getTbl(TplType.ENDLESS_RWD).getTplUnits();
    return bandsOf(
      rows,
      ({ id }) => id,
      ({ rwd }) => ItemTool.splitAsItems(rwd, ';', ','),
    );
  }

  /** From the wave on with which today begins. */
  private get days(): Band[] {
    const { waves, startFloor } = SysRef.endlessPractice;
    const rows = waves.filter(({ wave }) => wave >= startFloor);
    return rows.map(({ wave, rwd }) => {
      return { rank: 0, rankDesc: `${wave}关`, rwds: ItemTool.splitAsItems(rwd) };
    });
  }
}
