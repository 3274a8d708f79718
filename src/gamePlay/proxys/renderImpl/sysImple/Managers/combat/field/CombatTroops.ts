import type { List } from '#engine';
import { numbered } from '#engine';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { LifeState } from '#src/gamePlay/proxys/logicImpl/types/LifeState';
import type { zhandouUI } from '#src/gamePlay/ui/combat/zhandouUI';
import type { CombatRecord, CombatUnit } from '../record/CombatRecord';
import type { AlterCell } from './AlterCell';
import type { CombatStage } from './CombatStage';

type Switch = netData.pbActionSwitchFightObj;

/** The units of both sides: those on the field with their places, and those who wait. */
export class CombatTroops {
  /** By the id of the unit that stands there. */
  readonly stageDic = new Map<number, CombatStage>();

  /** All units of the battle as the record has them. */
  private readonly cardDic = new Map<number, CombatUnit>();

  /** Who waits for a place, by side and place. */
  private readonly alterDic = new Map<string, Cret>();
  private myAlters: Cret[] = [];
  private foeAlters: Cret[] = [];

  /** Whether the other side has bars above its heads. */
  foesHaveBars = true;

  private view: zhandouUI | null = null;
  private selfStages: CombatStage[] = [];
  private tarStages: CombatStage[] = [];

  init(view: zhandouUI): void {
    this.view = view;
    this.selfStages = numbered(view, 'boxSelfStage');
    this.tarStages = numbered(view, 'boxTarStage');
    for (const side of [this.selfStages, this.tarStages]) {
      for (const [place, stage] of side.entries()) {
        stage.checkInit(side === this.tarStages);
        stage.index = place;
        stage.visible = false;
      }
    }
  }

  get stages(): readonly CombatStage[] {
    return [...this.selfStages, ...this.tarStages];
  }

  getCardObj(tmpid: number): CombatUnit | null {
    return this.cardDic.get(tmpid) ?? null;
  }

  stageAt(left: boolean, place: number): CombatStage | null {
    return (left ? this.selfStages : this.tarStages)[place] ?? null;
  }

  /** The camps of those who stand on a side, in the order of their places. */
  campsOf(left: boolean): number[] {
    return (left ? this.selfStages : this.tarStages).flatMap(
      ({ cret }) => cret?.getTplInfo()?.camp ?? [],
    );
  }

  /** Learns who takes part. */
  enter({ carobjs, backobjs }: CombatRecord): void {
    this.cardDic.clear();
    for (const unit of [...carobjs, ...backobjs]) this.cardDic.set(unit.tmpid, unit);
  }

  // ---- reserves ----

  addReserve(unit: CombatUnit, cret: Cret): void {
    this.alterDic.set(keyOf(unit.isplayerteam, unit.cardpos), cret);
    (unit.isplayerteam ? this.myAlters : this.foeAlters).push(cret);
  }

  /** Whoever waits for the place named. */
  takeReserve({ listtype, pos }: Switch): Cret | null {
    const key = keyOf(listtype === 0, pos);
    const cret = this.alterDic.get(key) ?? null;
    this.alterDic.delete(key);
    return cret;
  }

  showReserves(): void {
    if (!this.view) return;
    const { imgMyAlters, imgFoeAlters, listMyAlters, listFoeAlters } = this.view;
    imgMyAlters.visible = this.myAlters.length > 0;
    imgFoeAlters.visible = this.foeAlters.length > 0;
    fill(listMyAlters, this.myAlters);
    fill(listFoeAlters, this.foeAlters);
  }

  // ---- places ----

  /** Gives a unit its place; whoever stood there has left the field. */
  place(cret: Cret): CombatStage | null {
    const isOwn = cret instanceof Role;
    const stage = this.stageAt(isOwn, cret.index ?? -1);
    if (!stage) return null;
    cret.onCombat = true;
    this.forget(stage);
    stage.standHome();
    stage.attachCret(cret, !isOwn && !this.foesHaveBars);
    stage.visible = true;
    this.stageDic.set(cret.tmpID!, stage);
    return stage;
  }

  deleteCret(stage: CombatStage): void {
    stage.removeCret();
    stage.visible = false;
    stage.standHome();
    this.forget(stage);
  }

  clear(): void {
    for (const stage of this.stages) this.deleteCret(stage);
    this.alterDic.clear();
    this.myAlters = [];
    this.foeAlters = [];
    this.showReserves();
  }

  private forget(stage: CombatStage): void {
    for (const [tmpid, one] of this.stageDic) if (one === stage) this.stageDic.delete(tmpid);
  }
}

/** The unit as screens and figures know it. */
export function createCret(unit: CombatUnit): Cret {
  const cret = unit.isplayerteam ? new Role(unit.cardid) : new Cret(unit.cardid);
  const row = cret.getTplInfo();
  const isMonster = CretType.isMonster(unit.cardid);
  cret.sv(CretVK.FEATURE, { dwCretTypeId: unit.cardid, Feature: { arModels: [...unit.feature] } });
  cret.origModels = [...unit.feature];
  cret.sv(CretVK.TEMP_ID, unit.tmpid);
  cret.sv(CretVK.NAME, row?.name ?? '');
  cret.sv(CretVK.INDEX, unit.cardpos);
  cret.sv(CretVK.LIFE_STATE, LifeState.ALIVE);
  cret.sv(CretVK.CUR_HP, unit.nowhp);
  cret.sv(CretVK.MAX_HP, unit.maxhp);
  cret.sv(CretVK.CUR_SHIELD, 0);
  cret.sv(CretVK.LEVEL, (isMonster && row?.level) || unit.cardlev);
  return cret;
}

function keyOf(left: boolean, place: number): string {
  return `${left ? 0 : 1}_${place}`;
}

function fill(list: List<AlterCell>, units: Cret[]): void {
  list.array = [...units];
}
