import { kfltzhanbaoUI } from '#src/gamePlay/ui/crossServer/kfltzhanbaoUI';
import { TipsBase } from '../../../tips/TipsBase';
import { CSCmd } from '../../CSCmd';
import { robotOf, sideOf } from '../ringPeople';
import { keptScore, withEnemy } from '../ringSeries';

type Fight = netData.pbFightResult;

/** A kept series with its battles, which are asked for one by one. */
export class RecTip extends TipsBase<netData.pbLeiTaiFightRec, kfltzhanbaoUI> {
  private readonly fights = new Map<netData.Id, Fight>();

  constructor() {
    super(kfltzhanbaoUI, 'kuafuleitai.json');
  }

  override initManager(): void {
    this.hear(CSCmd.RET_REC, this.takeFight);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override beforeOpen(): boolean {
    for (const id of this.ids) {
      if (!this.fights.has(id)) {
        this.sendRpcNotice(CSCmd.REQ_REC, { queryfightid: id });
      }
    }
    return true;
  }

  /** Of the battles that were fought. */
  private get ids(): netData.Id[] {
    return this._info.fightids.filter((id) => id !== 0);
  }

  override renderInfo(): void {
    const { labName1, labName2, labRes, listRecs } = this.view;
    const { player1, player2 } = this._info;
    labName1.text = sideOf(player1).name;
    labName2.text = sideOf(player2).name;
    labRes.text = '';
    listRecs.array = [];
    this.showFights();
  }

  private showFights(): void {
    const { thetime: time } = this._info;
    const fights = this.ids.flatMap((id) => this.fights.get(id) ?? []);
    if (!this.isOpen || fights.length < this.ids.length) return;
    this.view.labRes.text = keptScore(this._info, fights);
    this.view.listRecs.array = fights.map((info, index) => ({ info, id: index + 1, time }));
  }

  private takeFight({ thecode, fightid, fightresult }: netData.pbQueryCrossSvrFightRecRet): void {
    if (thecode !== 0 || !fightresult) {
      if (this.isOpen) this.view.listRecs.array = [];
      return;
    }
    const robot = robotOf(this._info.player2?.botid ?? 0);
    this.fights.set(fightid, withEnemy(fightresult, robot));
    this.showFights();
  }
}
