import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ChatType } from '../chat/ChatType';
import type { ShareRow } from './FightShares';

export interface ShareTarget extends ShareRow {
  choose: () => void;
}

const names: { readonly [type: number]: string | undefined } = {
  [ChatType.GUILD]: '家族频道',
  [ChatType.WORLD]: '世界频道',
  [ChatType.CS]: '跨服频道',
};

/** Somebody, or a channel, with whom a fight can be shared. */
export class ShareBox extends Cell<ShareTarget, { labShare: Label }> {
  override built(): void {
    super.built();
    this.on('click', this, () => this.dataSource?.choose());
  }

  protected override showRecord({ type, data }: ShareTarget): void {
    this.controls.labShare.text = names[type] ?? data?.szName;
  }
}
