import { Box, create, type Sprite } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { BtnPosInfo } from './BtnPosTpl';

interface ButtonRecord {
  id: number;
  /** Who asks for the button, each once. */
  senders: unknown[];
  sprite?: Sprite;
  /** The column in which the button stands while it is shown. */
  attach?: Sprite;
}

/**
 * The buttons that features raise and drop on the home screen. One shows while at least one feature
 * asks for it and the player's levels reach those of its row.
 */
export class ActButtons {
  private readonly _btnDic = new Map<number, ButtonRecord>();
  private readonly _posData = new Map<number, BtnPosInfo>();

  /** Holds the hidden buttons, off the stage. */
  private readonly _hideBox = create(Box);

  /** `refreshAll` places every button, and whatever depends on their places. */
  constructor(private readonly refreshAll: () => void) {}

  setBtnState(btnID: number, show: boolean, sender: unknown): void {
    const record = this._btnDic.get(btnID);
    if (!record) {
      if (show) this._btnDic.set(btnID, { id: btnID, senders: [sender] });
      return;
    }
    const { senders } = record;
    const index = senders.indexOf(sender);
    if (show === index >= 0) return;
    if (show) senders.push(sender);
    else senders.splice(index, 1);
    const changed = senders.length === (show ? 1 : 0);
    if (changed) this.refreshAll();
    else this.place(record);
  }

  /** Takes the control of a row over into its column. */
  bind(row: BtnPosInfo, sprite: Sprite, attach: Sprite): void {
    const { id, order } = row;
    const record = this._btnDic.get(id) ?? { id, senders: [] };
    this._btnDic.set(id, Object.assign(record, { sprite, attach }));
    this._posData.set(id, row);
    sprite.tag = String(order);
  }

  placeAll(): void {
    for (const record of this._btnDic.values()) this.place(record);
  }

  /** The control of a button, while it shows. */
  shownButton(btnID: number): Sprite | null {
    const { sprite, attach } = this._btnDic.get(btnID) ?? {};
    return sprite && sprite.parent === attach ? sprite : null;
  }

  /** Whether the player has reached the level from which the button shows. */
  reachesLevel(btnID: number): boolean {
    return MyLogicData.getLevel() >= (this._posData.get(btnID)?.level ?? Number.POSITIVE_INFINITY);
  }

  private place({ id, senders, sprite, attach }: ButtonRecord): void {
    if (!sprite || !attach) return;
    const { vip } = this._posData.get(id)!;
    const shown = senders.length > 0 && this.reachesLevel(id) && MyLogicData.VipLev >= vip;
    const holder = shown ? attach : this._hideBox;
    if (sprite.parent !== holder) holder.addChild(sprite);
  }
}
