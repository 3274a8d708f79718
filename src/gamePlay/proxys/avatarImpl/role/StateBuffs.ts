import { LifeState } from '#src/gamePlay/proxys/logicImpl/types/LifeState';
import { StatusSpEff } from '#src/gamePlay/proxys/logicImpl/types/StatusSpEff';
import { AvatarScene } from '../AvatarScene';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import { RoleStateBuff } from '../effect/RoleStateBuff';
import { splitEffectName } from '../skill/MapSkill';
import type { RoleBase } from './RoleBase';
import { RoleType } from './RoleType';

/** Lets its bearer be seen no better than a ghost. */
const stealth = 1002;
const ghostly = 0.1;

/** What a role reads of the row of a status that it has on a map. */
export interface MapStatusRow {
  id: number;
  startEffID?: string;
  /** The effect stands where the role is hit instead of at its feet. */
  effOnAnchor?: number;
  flyWordImg?: string;
  /** A `StatusSpEff`. */
  spAttr?: number;
}

/** A status of a creature on a map. */
export interface MapStatus {
  dwStatusId: number;
  bNew?: boolean;
  /** Effect "id-motion" that lasts. */
  effectId?: string;
  /** Milliseconds that are left. */
  time: number;
  /** 0 before the role, 1 behind it. */
  index?: number;
  tplInfo: MapStatusRow;
}

/** The statuses of a role on a map, which end by themselves. */
export class StateBuffs {
  private readonly stateBuffList = new Map<number, RoleStateBuff>();

  constructor(private readonly role: RoleBase) {}

  add(states: readonly MapStatus[]): void {
    for (const state of states) {
      if (state.bNew) this.greet(state.tplInfo);
      const buff = this.stateBuffList.get(state.dwStatusId) ?? this.start(state);
      buff.updateTime(state.time);
    }
  }

  remove(statusId: number): void {
    this.stateBuffList.get(statusId)?.dispose();
  }

  removeAll(): void {
    for (const buff of this.stateBuffList.values()) buff.dispose();
  }

  private greet({ startEffID, effOnAnchor, flyWordImg }: MapStatusRow): void {
    const { role } = this;
    const name = splitEffectName(startEffID);
    if (name) {
      const effect = AvatarScene.current.roleLayer.addChild(
        new RoleBaseEffect(role, ...name, false),
      );
      if (effOnAnchor) effect.y += role.beatenAnchorY;
    }
    const isPlayer = role.roleType === RoleType.MASTER || role.roleType === RoleType.PLAYER;
    if (isPlayer && flyWordImg && flyWordImg !== '0') role.stateFlyWord(flyWordImg);
  }

  private start({ dwStatusId, tplInfo, effectId, index }: MapStatus): RoleStateBuff {
    const buff = new RoleStateBuff(() => this.ended(dwStatusId, tplInfo));
    this.stateBuffList.set(dwStatusId, buff);
    const name = splitEffectName(effectId);
    if (name) {
      buff.changeSkin(...name);
      this.role.addChildAt(buff, index ? 0 : this.role.numChildren);
    }
    if (tplInfo.effOnAnchor) buff.y = this.role.beatenAnchorY;
    buff.play();
    if (dwStatusId === stealth) this.role.doll.alpha = ghostly;
    if (tplInfo.spAttr === StatusSpEff.PARALYSIS) this.role.doll.stop();
    return buff;
  }

  private ended(statusId: number, { spAttr }: MapStatusRow): void {
    const { role } = this;
    this.stateBuffList.delete(statusId);
    if (statusId === stealth) role.doll.alpha = 1;
    if (spAttr !== StatusSpEff.PARALYSIS) return;
    role.doll.resume();
    if (role.data.cret?.lifeState === LifeState.ALIVE) role.toStand();
  }
}
