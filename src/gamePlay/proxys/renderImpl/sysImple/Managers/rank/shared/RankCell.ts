import type { Label, Picture, PointerInfo } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../../SysRef';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { showRank } from '../../Others/runtime/showRank';
import { fullNameOf, type Ranked } from './Ranked';

interface Controls {
  /** A medal for the first three, a number for the others. */
  imgRank: Picture;
  labRank: Label;
  imgHead: IconApe;
  imgBorder: Picture;
  name: Label;
  val: Label;
  labNote?: Label;
  card?: FlatCardGrid;
  btnBow?: ScaleButton;
}

/** A row of a rank list, and the player's own line. A tap shows whoever else stands there. */
export class RankCell extends Cell<Ranked, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, showPlayer);
    this.controls.card?.on('click', this, (info: PointerInfo) => {
      info.stop();
      this.dataSource?.hero?.show();
    });
    this.controls.btnBow?.on('click', this, (info: PointerInfo) => {
      info.stop();
      this.dataSource?.bow?.send();
    });
  }

  protected override showRecord(row: Ranked): void {
    const { rank, name, value, ...more } = row;
    const { imgRank, labRank, imgHead, imgBorder, labNote, card, btnBow, ...texts } = this.controls;
    showRank(rank, imgRank, labRank, '未上榜');
    texts.name.text = fullNameOf(row);
    texts.val.text = value;
    imgHead.resID = more.head;
    FeatureTool.setCosPortBorder(imgBorder, more.border ?? 0, more.borderEnd);
    if (labNote) labNote.text = more.note;
    if (card) {
      card.visible = !!more.hero;
      if (more.hero) card.dataSource = more.hero.card;
    }
    if (btnBow) showBow(btnBow, more.bow, name);
  }
}

/** Nobody bows to himself, or to somebody twice a day. */
export function showBow(button: ScaleButton, bow: Ranked['bow'], name: string): void {
  button.label = String(bow?.times ?? 0);
  button.disabled = !bow || bow.done || name === LoginInfo.loginRole;
}

/** For cells that show somebody of a rank list. */
export function showPlayer(this: Cell<Ranked, unknown>): void {
  const { guid } = this.dataSource ?? {};
  if (guid) SysRef.othersManager.reqTargetInfo(guid);
}
