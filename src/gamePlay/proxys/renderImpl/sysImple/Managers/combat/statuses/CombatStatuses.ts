import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { MotionCfg } from '#src/gamePlay/proxys/avatarImpl/animation/MotionCfg';
import type { CombatStage } from '../field/CombatStage';
import type { StatusChange } from '../record/CombatRecord';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import { BuffUpdateType } from '../type/BuffUpdateType';
import { DmgType } from '../type/DmgType';

type Switch = netData.pbActionSwitchFightObj;

/** What happens to the statuses of units, and by them. */
export class CombatStatuses {
  constructor(private readonly field: CombatFieldBase) {}

  /** Shows changes of a unit's statuses; after one that kills it the others wait for its fall. */
  processBuffs(stage: CombatStage | null, changes: readonly StatusChange[], start: number): number {
    if (!stage) return 0;
    const fall = stage.model?.doll.getMotionT(MotionCfg.DIE) ?? 0;
    let time = 0;
    for (const change of changes) {
      this.field.timeRun(start + time, () => this.process(stage, change));
      const kills = change.changetype !== BuffUpdateType.DELETE && change.changehp !== 0;
      if (kills && change.finalhp === 0) time += fall;
    }
    return time;
  }

  /** The statuses with which a reserve comes in. */
  bring(stage: CombatStage | null, { statusgot, statusgotlev }: Switch): void {
    const changetype = BuffUpdateType.ADD;
    for (const [index, statusid] of statusgot.entries()) {
      stage?.attachStatus({ changetype, statusid, statuslv: statusgotlev[index] ?? 1 });
    }
  }

  private process(stage: CombatStage, change: StatusChange): void {
    switch (change.changetype) {
      case BuffUpdateType.ADD:
      case BuffUpdateType.MERGE:
        this.processBuffRet(stage, change);
        stage.attachStatus(change);
        this.field.words.flyBuff(stage, change.statusid);
        break;
      case BuffUpdateType.UPDATE:
        this.processBuffRet(stage, change);
        stage.renewLayers(change);
        break;
      case BuffUpdateType.EXPIRED:
        this.processBuffRet(stage, change);
        stage.deleteStatus(change.statusid);
        break;
      case BuffUpdateType.DELETE:
        // Such a change says nothing of hit points, and mostly nothing of the shield.
        if (change.shield) this.field.numbers.refreshSd(stage, change.shield);
        stage.deleteStatus(change.statusid);
        break;
    }
  }

  private processBuffRet(stage: CombatStage, change: StatusChange): void {
    const { statusid, changehp, finalhp, shield } = change;
    this.field.numbers.refreshSd(stage, shield);
    if (!changehp) return;
    const retPrefix = TplTable.getTbl(TplType.STATUS).getTplInfo(statusid)?.[1]?.retPrefix;
    this.field.numbers.flyNum(stage, DmgType.BUFF, changehp, finalhp, { retPrefix });
  }
}
