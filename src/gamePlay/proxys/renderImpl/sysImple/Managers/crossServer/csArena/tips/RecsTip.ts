import { kfltzhanbao1UI } from '#src/gamePlay/ui/crossServer/kfltzhanbao1UI';
import { TipsBase } from '../../../tips/TipsBase';

/** The series that the player has fought in the ring, on either side. */
export class RecsTip extends TipsBase<netData.pbLeiTaiFightRecSql | null, kfltzhanbao1UI> {
  constructor() {
    super(kfltzhanbao1UI, 'kuafuleitai.json');
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { listRecs, imgNull } = this.view;
    const recs = this._info?.recs ?? [];
    listRecs.array = [...recs];
    imgNull.visible = recs.length === 0;
  }
}
