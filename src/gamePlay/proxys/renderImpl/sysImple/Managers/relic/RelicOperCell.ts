/*
 * Shows one relic as a row of the window where a team picks what it carries, and passes the pick
 * on. The row offers one button at a time, to put the relic on or to take it off. Both ways end in
 * a call on the window's man object, after which the window closes; a relic that another team
 * carries goes through a question first.
 */
import type { Label, RichLabel, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { MessageBox } from '../messageBox/MessageBox';
import { type RelicCellInfo, type RelicControls, RelicGrid } from './RelicGrid';
import { RelicOperPanel } from './RelicOperPanel';
import type { Relic } from './Relics';
import { RelicTips } from './RelicTips';
import type { RelicInfo } from './RelicTpl';
import { skillText } from './skillText';

/** A relic that a team can carry. */
export interface CarriedRelic extends RelicCellInfo {
  tpl: RelicInfo;
  data: Relic;
  fmtType: number;
  /** It is awake. */
  acted: boolean;
  /** The team carries it. */
  isEquiped: boolean;
  /** The other team of the line-up that carries it, from 1; 0 for none. */
  teamEquip?: number;
}

interface Controls extends RelicControls {
  act: ScaleButton;
  drop: ScaleButton;
  tip: Sprite;
  ctn: Sprite;
  team: Label;
  lev: Label;
  desc: RichLabel;
}

/** A row of the window in which a team gets its relic. */
export class RelicOperCell extends RelicGrid<CarriedRelic, Controls> {
  override built(): void {
    super.built();
    const { act, drop, tip } = this.controls;
    act.on('click', this, this.carry);
    drop.on('click', this, () => this.choose(0));
    tip.on('click', this, () => RelicTips.getMe().open(this.dataSource!));
  }

  protected override showRecord(info: CarriedRelic): void {
    super.showRecord(info);
    const { act, drop, ctn, team, lev, desc } = this.controls;
    const { acted, isEquiped, teamEquip } = info;
    lev.text = `${info.data.lev}级`;
    desc.innerHTML = skillText(info, true, true);
    drop.visible = acted && isEquiped;
    // Exactly one of the two buttons shows. A sleeping relic keeps this one, disabled, even if it
    // is marked as carried, since drop needs both flags.
    act.visible = !drop.visible;
    act.disabled = !acted;
    act.label = acted ? '装备' : '尚未解锁';
    ctn.gray = !acted;
    team.text = teamEquip ? `队伍${teamEquip}装备中` : '';
  }

  private carry(): void {
    const { tpl, fmtType, teamEquip } = this.dataSource!;
    // Both 0 and a missing teamEquip take the short way. With fmtType 4, relic 2 and teamEquip 2
    // the question comes first, and its callback calls takeRelic(4, 2, 2).
    if (!teamEquip) {
      this.choose(tpl.id);
      return;
    }
    const panel = RelicOperPanel.getMe();
    MessageBox.showMsg(
      '其他队伍已装备该神器，若要在此队伍中装备，则系统会自动卸下其他队伍中的神器，是否确定？',
      () => {
        panel.Info.man.takeRelic(fmtType, tpl.id, teamEquip);
        panel.closeMe();
      },
    );
  }

  private choose(relic: number): void {
    const panel = RelicOperPanel.getMe();
    panel.Info.man.setRelic(this.dataSource!.fmtType, relic);
    panel.closeMe();
  }
}
