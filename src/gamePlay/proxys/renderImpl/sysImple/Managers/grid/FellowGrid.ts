/*
 * Draws a hero's head as an icon with an optional quality frame below it and a plate for the
 * hero's kind. A new record runs infoUpdate, which refreshes the three in turn. Frame and plate
 * are made at first need and then reused, so each step must also undo what the previous record
 * left.
 */
import { create } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { FmtIndex } from '../fellow/FmtIndex';
import { QualityType } from '../item/QualityType';
import { GridBase } from './GridBase';

interface FellowRow {
  icon?: string;
  quality?: number;
  quality2?: number;
  /** 1 is framed by `quality`, 2 by `quality2`. */
  belong?: number;
  /** See `FmtIndex`. */
  type?: number;
}

export interface FellowInfo {
  baseInfo: FellowRow;
  templateInfo: FellowRow;
  /** Shows the own role's portrait. */
  isMe?: boolean;
}

/** The cell of a hero's head. */
export class FellowGrid extends GridBase<FellowInfo> {
  private headFrame: IconApe | null = null;
  private kindPlate: IconApe | null = null;

  override infoUpdate(): void {
    this.checkUpdateIcon();
    this.checkQuality();
    this.checkType();
  }

  override checkUpdateIcon(): void {
    const { isMe, templateInfo } = this._info;
    const own = isMe ? SexType.getMySexIcon() : templateInfo.icon;
    this._model.resType = 'icon';
    // An icon given to the constructor wins over both the own portrait and the hero's icon.
    this._model.resID = this._aptIconId || own;
  }

  checkQuality(): void {
    const { belong, quality, quality2 } = this._info.baseInfo;
    // With belong 2 the frame follows quality2; a missing or other value gives undefined and thus
    // no frame.
    const shown = { 1: quality, 2: quality2 }[belong ?? 0];
    // Taken off before the early return, or a reused cell would keep the frame of the hero before.
    this.headFrame?.removeSelf();
    if (shown === undefined) return;
    this.headFrame ??= create(IconApe, '', true, false);
    this.headFrame.size(this.gridWidth, this.gridHeight);
    this.headFrame.resID = QualityType.getHeadIcon(shown);
    // Index 0 puts the frame beneath the icon, which setUp has already added.
    this._staticRoot.addChildAt(this.headFrame, 0);
  }

  checkType(): void {
    this.kindPlate ??= this._staticRoot.addChild(create(IconApe, '', true));
    this.kindPlate.pos(0, this.gridHeight - 38);
    // A row without a type asks for -1, so that the plate is set anew for such a record too.
    this.kindPlate.resID = FmtIndex.getNameRes(this._info.baseInfo.type ?? -1);
  }
}
