/*
 * Shows one row of a menu, which a subclass derives from its own record through `rowOf`. Every
 * showing rebinds the red dot and works out the lock anew, while picture, text and rewards are
 * drawn only when `funID` differs from the last one drawn. `bound` and `funID` carry that
 * knowledge from one record to the next.
 */
import type { Label, List, Picture, RichLabel, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { RDBinder } from '../RDBinder';
import type { IconGridNameCell } from './IconGridNameCell';

/** What a row of a menu of modes shows. */
export interface ModeRow {
  funID: number;
  /** The red dot of the mode, 0 for none. */
  dot: number;
  bgRes: string;
  desc: string;
  rwds: string;
}

interface Controls {
  imgTip: Sprite;
  imgBg: Picture;
  listRwd: List<IconGridNameCell>;
  labDesc: RichLabel;
  imgMask: Sprite;
  open: Label;
}

/** A mode of play with its picture, its rewards, and the level from which it is open. */
export abstract class ModeCell<R> extends Cell<R, Controls> {
  private bound = 0;
  /**
   * Starts at -1 so that a first row with `funID` 0 is drawn too.
   */
  private funID = -1;

  protected abstract rowOf(record: R): ModeRow;

  protected override showRecord(record: R): void {
    const row = this.rowOf(record);
    this.bind(row.dot);
    // Picture, text and rewards are taken to depend on `funID` alone: other values under the same
    // id are not drawn.
    if (row.funID !== this.funID) this.draw(row);
    const locked = !SysRef.funcopenManager.sysAvailable(row.funID);
    const { imgMask, open } = this.controls;
    this.gray = imgMask.visible = locked;
    const level = TplTable.getTbl(TplType.FUN_OPEN).getTplInfo(row.funID)?.dwOpenLevel;
    if (locked) open.text = `${level ?? 0}级后开启`;
  }

  private bind(dot: number): void {
    const { imgTip } = this.controls;
    // The node lets go of its old dot before it takes another, as the cell is reused for other
    // rows.
    if (this.bound) RDBinder.releaseRD(imgTip, this.bound);
    this.bound = dot;
    if (dot) RDBinder.bindRD(imgTip, dot);
    else imgTip.visible = false;
  }

  private draw({ funID, bgRes, desc, rwds }: ModeRow): void {
    const { imgBg, labDesc, listRwd } = this.controls;
    this.funID = funID;
    imgBg.skin = ResLoader.getFullResUrl('uiClip', 'richangfuben', bgRes);
    labDesc.innerHTML = StrTools.formatHTML(desc, textColor.onLacquer);
    listRwd.array = ItemTool.splitAsItems(rwds);
  }
}
