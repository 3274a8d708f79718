import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { shilianzhita1UI } from '#src/gamePlay/ui/practice/shilianzhita1UI';
import { SysRef } from '../../SysRef';
import { guardsIn } from '../card/cardBase/guardsIn';
import { CardFormatType } from '../card/format/CardFormatType';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { recordsOf } from './FloorRecord';
import { PracticeTowerCmd } from './PracticeTowerCmd';
import { PracticeTowerRecordPanel } from './PracticeTowerRecordPanel';
import { PracticeTowerRecordType } from './PracticeTowerRecordType';
import { PracticeType } from './PracticeType';
import type { TowerFloor } from './towerFloors';

const nobody = '暂无玩家';

/** A floor of the tower: who guards it, what it brings, and what can be done there. */
export class PracticeTowerChaPanel extends ManagerBase<shilianzhita1UI> {
  private floor: TowerFloor | null = null;
  private onlyView = false;

  /** The records of others, as the server tells them for the open floor. */
  private told: netData.pbTowerSpecialRecord[] = [];

  constructor() {
    super(shilianzhita1UI, 'shilianzhita.json');
  }

  override initManager(): void {
    this.hear(PracticeTowerCmd.MSG_FLOOR_INFO, this.takeRecords);
  }

  showPanel(floor: TowerFloor, onlyView = false): void {
    if (floor.index !== this.floor?.index) this.told = [];
    this.floor = floor;
    this.onlyView = onlyView;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnView: () => PracticeTowerRecordPanel.getMe().showPanel(this.records, this.floor!),
      btnCha: this.fight,
      btnWipe: () => (this.floor!.com ? this.reqChaOrWipe(1) : this.format()),
    });
  }

  override afterOpen(): void {
    const { view, onlyView } = this;
    const { index, com, insID, recommandCP, first4Com, rwd4Com } = this.floor!;
    view.labFloor.text = `第${index}层`;
    view.labTip.visible = !com;
    view.labRecCP.text = recommandCP;
    view.labRecCP.color = MyLogicData.getCP() >= recommandCP ? textColor.good : textColor.badLight;
    view.btnWipe.label = com ? '扫 荡' : '布阵';
    view.btnCha.visible = view.btnWipe.visible = !onlyView;
    view.listRwd.array = ItemTool.splitAsItems(com ? rwd4Com : first4Com);
    const guards = guardsIn(insID).map(({ tpl }) => ({ tpl }));
    view.listCard.array = [...guards, ...Array(CardFormatType.MAX_NUM).fill(null)].slice(0, 6);
    this.showRecords();
    SysRef.practiceTower.ask(PracticeType.FLOOR_INFO, index);
  }

  private get records() {
    return recordsOf(this.told, SysRef.practiceTower.getSelfVideo(this.floor!.index));
  }

  private showRecords(): void {
    const { labFastest, labLowCP } = this.view;
    const nameOf = (type: number) => this.records[type]?.name || nobody;
    labFastest.text = nameOf(PracticeTowerRecordType.FAST);
    labLowCP.text = nameOf(PracticeTowerRecordType.LOWEST_CP);
  }

  private takeRecords({ infos }: netData.pbTowerSpecialRecords): void {
    if (!this.floor || infos.some(({ floor }) => floor !== this.floor!.index)) return;
    this.told = infos;
    if (this.isOpen) this.showRecords();
    PracticeTowerRecordPanel.getMe().update(this.records, this.floor.index);
  }

  /** The server counts the attempts of the floor that comes next. */
  private fight(): void {
    SysRef.practiceTowerField.open2Combat = true;
    if (this.floor!.curFloor) this.ask(PracticeType.PRACTICE_CHA_REQ);
    else this.reqChaOrWipe(0);
  }

  private format(): void {
    SysRef.practiceTowerField.open2Combat = true;
    SysRef.cardFormatManager.openID(CardFormatType.HUNT, () => this.reqChaOrWipe(0));
  }

  /** Fights or sweeps, with 1, as long as there are attempts; otherwise one can be bought for it. */
  reqChaOrWipe(type: number): void {
    const { practiceTower } = SysRef;
    const what = type === 1 ? PracticeType.REQ_WIPE : PracticeType.PRACTICE_CHA_REQ;
    const { index } = this.floor!;
    if (practiceTower.myInfo.attemptsLeft > 0) this.ask(what);
    else practiceTower.offerAttempt(type === 1, () => practiceTower.ask(what, index));
  }

  private ask(what: number): void {
    SysRef.practiceTower.ask(what, this.floor!.index);
  }
}
