/*
 * Fills a relic's cell with icon, name and a moving picture, as far as the layout has controls for
 * them. The picture is a standing model when the cell is on a battlefield and its unit names one,
 * otherwise the effect from the relic's row. The cell owns that sprite and destroys it before it
 * shows another record or nothing.
 */
import type { Box, Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SkModel } from '#src/gamePlay/proxys/avatarImpl/effect/SkModel';
import type { CombatUnit } from '../combat/record/CombatRecord';
import type { SkillInfo } from '../combat/tpl/SkillTpl';
import type { RelicInfo } from './RelicTpl';

/** A relic as cells show it; on a battlefield with its unit and its skill. */
export interface RelicCellInfo {
  tpl: RelicInfo | null;
  inScene?: boolean;
  ins?: CombatUnit;
  skillTpl?: SkillInfo;
}

export interface RelicControls {
  icon?: IconApe;
  name?: Label;
  /** Holds the effect, or the model. */
  eff?: Box;
}

/** The cell of a relic. */
export class RelicGrid<
  R extends RelicCellInfo = RelicCellInfo,
  C extends RelicControls = RelicControls,
> extends Cell<R, C> {
  private shown: Sprite | null = null;

  /** The effect, or on a battlefield the model, that the cell shows. */
  get eff(): Sprite | null {
    return this.shown;
  }

  protected override showRecord(info: R): void {
    const { icon, name, eff } = this.controls;
    // Comes before the new sprite is stored; afterwards the old one could no longer be reached and
    // would stay in the box.
    this.removeEffect();
    if (icon) icon.resID = iconFile(info.tpl);
    if (name) name.text = info.tpl?.name ?? '';
    if (!eff) return;
    // Off the battlefield, or when the unit has no first feature, this is empty and the effect is
    // played.
    const model = info.inScene ? info.ins?.feature[0] : undefined;
    this.shown = model
      ? eff.addChild(standingModel(model))
      : ResGetTools.playSkEffect(eff, info.tpl?.eff, 'texiao', true);
  }

  protected override showNothing(): void {
    const { icon, name } = this.controls;
    this.removeEffect();
    if (icon) icon.resID = '';
    if (name) name.text = '';
  }

  private removeEffect(): void {
    this.shown?.destroy();
    // Keeps eff from handing out a destroyed sprite, and the next call from destroying it twice.
    this.shown = null;
  }
}

function standingModel(id: string | number): SkModel {
  const model = new SkModel();
  model.resID = id;
  model.changeMotion('idle', true);
  return model;
}
