import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { CombatPreload } from '../shared/CombatPreload';
import type { StageInfo } from './AutoHuntingTpl';

/** Loads the bosses of stages while the party still hunts there. */
export class StagePreload {
  private readonly files = new CombatPreload();

  /** Who has been loaded, each once. */
  private readonly loaded = new Set<number>();

  loadBoss({ insID }: StageInfo): void {
    const instance = TplTable.getTbl(TplType.INSANCE).getTplInfo(insID);
    const monsters = TplTable.getTbl(TplType.INS_MON).getTplInfo(insID)?.monInfo ?? [];
    const [helper] = StrTools.splitAsInt(instance?.robotInfo);
    if (helper) this.load(helper, true);
    for (const [monster] of monsters) if (monster) this.load(monster, false);
  }

  private load(id: number, isOwn: boolean): void {
    const row = this.loaded.has(id) ? null : QueryTools.getCretTpl(id);
    if (!row) return;
    this.loaded.add(id);
    this.files.loadModel(row.sceneModel);
    // The great skill is the second one; its effects are the large ones.
    const [first, great = first] = StrTools.splitAsInts(row.skills);
    const [skill = 0, level = 1] = great ?? [];
    const skillTpl = TplTable.getTbl(TplType.SKILL).getTplInfo(skill)?.[level];
    if (skillTpl) this.files.loadSkillEff(skillTpl, isOwn);
  }
}
