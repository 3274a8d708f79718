/*
 * Walks through a battle record before the battle begins and requests the models, effects, icons
 * and fonts that it will show. The units come first and are kept by `tmpid`, because the actions
 * name their caster by that id alone. From there each round leads through its actions to skills
 * and statuses, and two sets keep the same cast or status from being looked up again. A cast
 * depends on the caster's `fashion`, so the record should have been dressed beforehand.
 */
import { page } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { StepType } from '../../level/story/StepType';
import { CombatEffects } from '../field/CombatEffects';
import { CombatPreload } from '../shared/CombatPreload';
import { CastWord } from '../words/CastWord';
import { flyFonts } from '../words/flyText';
import { ToggleWord } from '../words/ToggleWord';
import type { ActionRecord, CombatRecord, CombatUnit } from './CombatRecord';
import { skillRow } from './skillRow';

type StatusChanges = netData.pbStatusChange | null | undefined;

/** Loads everything that a battle record shows. */
export class RecordPreload extends CombatPreload {
  private readonly units = new Map<number, CombatUnit>();
  /**
   * Keys of skill, side and skin: skill 1202 cast by the player's side in skin 1202001 gives
   * `1202_true_1202001`.
   */
  private readonly casts = new Set<string>();
  private readonly statuses = new Set<number>();

  loadRecord({ carobjs, backobjs, rounds }: CombatRecord): void {
    this.loadSkeleton('effect', CombatEffects.START, 1);
    this.loadFrames(CombatEffects.BLOCK);
    this.loadFrames(CombatEffects.SAVED);
    for (const font of flyFonts) this.loadFont(font);
    for (const word of [ToggleWord.getIns(), CastWord.getIns()]) word.prepare();
    // All units must be in the map before the rounds are read. If an id stands in both lists, the
    // unit from `backobjs` replaces the other and is loaded alone.
    for (const unit of [...carobjs, ...backobjs]) this.units.set(unit.tmpid, unit);
    for (const unit of this.units.values()) this.loadUnit(unit);
    for (const { statuseffects, allaction } of rounds) {
      for (const { selfstatuschange, statusactions } of statuseffects) {
        this.loadStatuses(selfstatuschange);
        for (const action of statusactions?.actions ?? []) this.loadAction(action);
      }
      for (const action of allaction?.actions ?? []) this.loadAction(action);
    }
  }

  /** The first cast of a skill tells what it needs, for each side and each skin. */
  private loadAction({ tmpid, castskills, selfstatuschange, switchs, tpl }: ActionRecord): void {
    if (tpl?.type === StepType.RES_ALTER) {
      this.loadModel(ModelType.getSceneModelID(tpl.fellowID) ?? 0);
    }
    // Comes before the caster is looked up, so these statuses load even when `tmpid` names no unit
    // of the record.
    for (const { statusgot } of switchs) for (const id of statusgot) this.loadStatus(id);
    const caster = this.units.get(tmpid);
    if (!caster) return;
    this.loadStatuses(selfstatuschange);
    if (!castskills) return;
    const { skillid, targets } = castskills;
    const cast = `${skillid}_${caster.isplayerteam}_${caster.fashion}`;
    const row = this.casts.has(cast) ? undefined : skillRow(caster, castskills);
    if (row) this.loadSkillEff(row, caster.isplayerteam, targets.length);
    // Stands outside the check for a row, so a skill without one is not looked up again. The
    // statuses below are read for every cast, since they can differ from one to the next.
    this.casts.add(cast);
    for (const { maineffect, specialeffects } of targets) {
      this.loadStatuses(maineffect?.statuschange);
      for (const { statuschange } of specialeffects) this.loadStatuses(statuschange);
    }
  }

  private loadStatuses(changes: StatusChanges): void {
    for (const { statusid } of changes?.changeInfo ?? []) this.loadStatus(statusid);
  }

  private loadStatus(id: number): void {
    if (this.statuses.has(id)) return;
    // Noted before the lookup, so an unknown status is reported once at most, and just in debug
    // mode.
    this.statuses.add(id);
    // The look is taken from the row of level 1, whatever level the record gives the status.
    const row = TplTable.getTbl(TplType.STATUS).getTplInfo(id)?.[1];
    if (!row) {
      if (BRYRender._this.framework.isDebug) page.alert(`未找到buff，id->${id}`);
      return;
    }
    this.loadBuffEff(row);
    this.loadIcon(row.toggleWord);
    this.loadIcon(row.icon);
  }

  /** The figure, and the portrait that stands beside the names of its skills. */
  private loadUnit({ cardid, cardpos, feature }: CombatUnit): void {
    for (const id of feature) this.loadModel(id);
    const relics = TplTable.getTbl(TplType.RELIC);
    // A negative position marks a relic, whose row is in a table of its own.
    const row = cardpos < 0 ? relics.getTplInfo(cardid) : QueryTools.getCretTpl(cardid);
    this.loadIcon(iconFile(row));
  }
}
