import { PK1UI } from '#src/gamePlay/ui/arena/PK1UI';
import { ManagerBase } from '../ManagerBase';

type Log = netData.pbRaceFightLog;

/** The player's latest fights, attacks and defences, to be watched again. */
export class ArenaChaRecord extends ManagerBase<PK1UI> {
  private logs: readonly Log[] = [];

  constructor() {
    super(PK1UI, 'pk.json');
  }

  showPanel(logs: readonly Log[]): void {
    this.logs = logs;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listRecord, imgNull } = this.view;
    listRecord.array = [...this.logs].sort((a, b) => b.thetime - a.thetime);
    listRecord.visible = this.logs.length > 0;
    listRecord.scrollTo(0);
    imgNull.visible = this.logs.length === 0;
  }
}
