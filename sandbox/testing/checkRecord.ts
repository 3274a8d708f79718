import { EffectKind, StatusStep } from '../battle/effects';
import { isKnown } from '../battle/fighters';
import { mostRounds } from '../battle/makeRecord';
import { hasSkill, hasStatus, skillOf, statusOf } from '../battle/skills';

type Action = netData.pbSingleCardAction;
type Effect = netData.pbSkillEffectDetail;
type Switch = netData.pbActionSwitchFightObj;
type Unit = netData.pbCardObjOnMap & State;

/** What a battle leaves of a unit. */
interface State {
  life: number;
  shield: number;
  statuses: Map<number, { rounds: number; layers: number }>;
}

/** What is wrong with a battle record: sums that do not hold, and names that lead nowhere. */
export function checkRecord(record: netData.pbFightResult): string[] {
  return new Check(record).faults;
}

/** Who stands on the field at the end of a battle, by their ids, and how; relics are left out. */
export function endOf(record: netData.pbFightResult): Map<number, State> {
  return new Check(record).standing;
}

/** Plays a record with nothing but its numbers. */
class Check {
  readonly faults: string[] = [];
  private readonly units = new Map<number, Unit>();
  private readonly field = new Set<number>();
  private place = '';
  private driver: number | null = null;

  constructor(private readonly record: netData.pbFightResult) {
    for (const unit of [...record.carobjs, ...record.backobjs]) this.enter(unit);
    for (const { tmpid } of record.carobjs) this.field.add(tmpid);
    for (const [index, round] of record.rounds.entries()) this.playRound(round, index + 1);
    this.checkEnd();
  }

  get standing(): Map<number, State> {
    const units = [...this.field].map((id) => this.units.get(id)!);
    return new Map(units.filter(({ cardpos }) => cardpos >= 0).map((unit) => [unit.tmpid, unit]));
  }

  private expect(holds: boolean, fault: string): void {
    if (!holds) this.faults.push(`${this.place}: ${fault}`);
  }

  private enter(unit: netData.pbCardObjOnMap): void {
    const { tmpid, cardid, cardpos, nowhp, maxhp } = unit;
    this.place = `unit ${tmpid}`;
    this.expect(tmpid > 0 && !this.units.has(tmpid), 'its id is not its own');
    this.expect(isKnown(cardid, cardpos), `the tables have no ${cardid}`);
    this.expect(nowhp > 0 && nowhp <= maxhp, `${nowhp} of ${maxhp} hit points`);
    this.units.set(tmpid, { ...unit, life: nowhp, shield: 0, statuses: new Map() });
  }

  private playRound({ statuseffects, allaction }: netData.pbSingleRound, number: number): void {
    const actions = allaction?.actions ?? [];
    const early = actions.findIndex(({ actiontype }) => actiontype !== 1);
    const first = early < 0 ? actions.length : early;
    this.driver = null;
    this.playActions(actions.slice(0, first), `round ${number}, before it`);
    for (const { tmpid, selfstatuschange, statusactions } of statuseffects) {
      this.place = `round ${number}, statuses of ${tmpid}`;
      this.changeStatuses(tmpid, selfstatuschange);
      for (const action of statusactions?.actions ?? []) this.playAction(action);
    }
    this.playActions(actions.slice(first), `round ${number}`);
    for (const id of this.field) this.endRound(this.units.get(id)!);
  }

  private endRound({ statuses }: Unit): void {
    for (const [id, status] of statuses) if (--status.rounds <= 0) statuses.delete(id);
  }

  private playActions(actions: Action[], place: string): void {
    for (const [index, action] of actions.entries()) {
      this.place = `${place}, action ${index + 1}`;
      this.playAction(action);
    }
  }

  private playAction({ tmpid, castskills, selfstatuschange, switchs }: Action): void {
    this.expect(this.field.has(tmpid), `${tmpid} is not on the field`);
    if (castskills) this.playSkill(tmpid, castskills);
    else this.driver = tmpid;
    this.changeStatuses(tmpid, selfstatuschange);
    for (const one of switchs) this.switchUnits(one);
  }

  private playSkill(tmpid: number, cast: netData.pbSkillCastDetail): void {
    const { skillid, skilllv, targets } = cast;
    const known = hasSkill(skillid, skilllv);
    this.expect(known, `the tables have no skill ${skillid} at level ${skilllv}`);
    const triggered = known && skillOf(skillid, skilllv).triggered;
    this.expect(!triggered || this.driver !== null, `nothing has triggered ${skillid}`);
    if (!triggered) this.driver = tmpid;
    const revives = targets.some((one) => one.maineffect?.effecttype === EffectKind.revived);
    this.expect(this.units.get(tmpid)!.life > 0 || revives, `${tmpid} acts after its death`);
    this.expect(targets.length > 0, `skill ${skillid} meets nobody`);
    for (const { maineffect, specialeffects } of targets) {
      this.feel(maineffect!);
      for (const effect of specialeffects) this.feel(effect);
      for (const effect of [...specialeffects, maineffect!]) {
        this.changeStatuses(effect.tmpid, effect.statuschange);
      }
    }
  }

  private feel({
    tmpid,
    effecttype,
    changehp,
    finalhp,
    shield,
    relive,
    attackertmpid,
  }: Effect): void {
    const unit = this.units.get(tmpid);
    this.expect(this.field.has(tmpid) && this.units.has(attackertmpid), `${tmpid} is not there`);
    if (!unit || effecttype === EffectKind.statuses) return;
    const dead = unit.life <= 0;
    this.expect(dead === (effecttype === EffectKind.revived), `${tmpid} is struck after its death`);
    this.expect(relive === 0 || finalhp === 0, `${tmpid} comes back without a death`);
    this.expect(shield <= unit.shield, `the shield of ${tmpid} grows by a blow`);
    this.change(unit, changehp, finalhp, shield);
  }

  private change(unit: Unit, changehp: number, finalhp: number, shield: number): void {
    const sum = unit.life + changehp;
    const holds = sum === finalhp && sum >= 0 && sum <= unit.maxhp && shield >= 0;
    this.expect(holds, `${unit.tmpid} has ${unit.life} ${changehp} = ${finalhp} of ${unit.maxhp}`);
    Object.assign(unit, { life: finalhp, shield });
  }

  private changeStatuses(tmpid: number, changes: netData.pbStatusChange | null): void {
    const unit = this.units.get(tmpid)!;
    for (const change of changes?.changeInfo ?? []) {
      const { changetype, statusid, statuslv, statusplies, changehp, finalhp, shield } = change;
      const begins = changetype === StatusStep.added || changetype === StatusStep.stacked;
      if (begins) this.gain(unit, statusid, statuslv);
      else if (changetype !== StatusStep.acts) unit.statuses.delete(statusid);
      const status = unit.statuses.get(statusid);
      if (status) status.layers = statusplies;
      if (changetype !== StatusStep.removed) this.change(unit, changehp, finalhp, shield);
    }
  }

  private gain({ statuses }: Unit, id: number, level: number): void {
    const known = hasStatus({ id, level });
    this.expect(known, `the tables have no status ${id} at level ${level}`);
    if (known) statuses.set(id, { rounds: statusOf({ id, level }).rounds, layers: 1 });
  }

  private switchUnits({ listtype, pos, statusgot, statusgotlev }: Switch): void {
    const left = listtype === 0;
    const next = this.record.backobjs.find(
      ({ isplayerteam, cardpos, tmpid }) =>
        isplayerteam === left && cardpos === pos && !this.field.has(tmpid),
    );
    this.expect(next !== undefined, `no reserve waits for place ${pos}`);
    const before = [...this.field].find((id) => {
      const { isplayerteam, cardpos } = this.units.get(id)!;
      return isplayerteam === left && cardpos === pos;
    });
    this.expect(before !== undefined && this.units.get(before)!.life === 0, 'nobody has fallen');
    if (!next) return;
    if (before) this.field.delete(before);
    this.field.add(next.tmpid);
    const unit = this.units.get(next.tmpid)!;
    for (const [index, id] of statusgot.entries()) this.gain(unit, id, statusgotlev[index]!);
  }

  private checkEnd(): void {
    const { rounds, insid, win } = this.record;
    this.place = 'end';
    const standing = (left: boolean) =>
      [...this.field].some((id) => {
        const { isplayerteam, cardpos, life } = this.units.get(id)!;
        return isplayerteam === left && cardpos >= 0 && life > 0;
      });
    const timeIsOver = rounds.length === mostRounds(insid);
    this.expect(rounds.length > 0 && rounds.length <= mostRounds(insid), `${rounds.length} rounds`);
    if (win) this.expect(standing(true) && !standing(false), 'the left side has not won');
    else this.expect(!standing(true) || timeIsOver, 'the left side has not lost');
  }
}
