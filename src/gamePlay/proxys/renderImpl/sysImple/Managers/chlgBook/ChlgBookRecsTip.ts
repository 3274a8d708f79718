import { guoguanzhanjiang1UI } from '#src/gamePlay/ui/chlgBook/guoguanzhanjiang1UI';
import { TipsBase } from '../tips/TipsBase';

/** Who has cleared a chapter of the challenge book. */
export class ChlgBookRecsTip extends TipsBase<
  netData.stGuoguanzhanjiangRecord,
  guoguanzhanjiang1UI
> {
  constructor() {
    super(guoguanzhanjiang1UI);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { logs } = this._info;
    this.view.listRecs.array = logs.map((log, index) => ({ ...log, first: index === 0 }));
    this.view.imgNul.visible = logs.length === 0;
  }
}
