import { timer } from '#engine';
import { patience } from '#src/game/bry/netconnection/business/patience';
import { SysRef } from '../../SysRef';
import { CombatCmd } from './CombatCmd';
import type { CombatRecord } from './record/CombatRecord';
import type { CombatFieldBase } from './shared/CombatFieldBase';

interface OwnBattle {
  readonly field: CombatFieldBase;
  readonly record: CombatRecord;
  /** On the screen or unseen. */
  plays: boolean;
  /** What asks the server how it ends, once that has been sent. */
  request: netData.pbQueryFightResult | null;
  /** What tells of the end, if that has come while it plays. */
  readonly told: (() => void)[];
}

/**
 * The battles that the player fights himself, each until he knows how it has ended. The server takes no
 * other one before it was asked for the end: that happens when the battle is over, or when nobody watches it
 * any more. The player is told after the battle.
 */
export class OwnBattles {
  /** The oldest first. */
  private battles: OwnBattle[] = [];

  begin(field: CombatFieldBase): void {
    const battle = { field, record: field.chlgInfo!, plays: true, request: null, told: [] };
    this.battles.push(battle);
  }

  /** Has the server settle the battle on that field. */
  settle(field: CombatFieldBase): void {
    const battle = this.playingOn(field);
    if (!battle || battle.request || battle.told.length > 0) return;
    const hud = SysRef.combatInfoManager;
    battle.request = { fighttype: field.insTpl!.combatType, Giveup: hud?.disContinue ? 1 : 0 };
    if (hud) hud.disContinue = false;
    SysRef.sendRpcNotice(CombatCmd.REQ_CHLG_RET, battle.request);
    timer.once(patience, this, this.askAgain);
  }

  /** The battle on that field is over. */
  end(field: CombatFieldBase): void {
    const battle = this.playingOn(field);
    if (!battle) return;
    this.settle(field);
    battle.plays = false;
    for (const tell of battle.told) timer.frameOnce(1, this, tell, [], false);
  }

  /** Tells how the battle on that field has ended, when the player has seen it or could have. */
  tellEnd(field: CombatFieldBase, tell: () => void): void {
    const battle = this.battles.find((one) => one.field === field);
    if (battle?.plays) battle.told.push(tell);
    else tell();
  }

  /**
   * The end of a battle in that instance is told, or that of the oldest one: answers its field, on which the
   * player may have watched another one since.
   */
  take(instance = 0): CombatFieldBase | null {
    const battle = this.battles.find(({ plays, record }) => {
      return !plays && (instance === 0 || record.insid === instance);
    });
    if (!battle) return null;
    this.battles = this.battles.filter((one) => one !== battle);
    battle.field.lastChlgInfo = battle.record;
    return battle.field;
  }

  /** The same for a feature that tells the ends of its battles itself. */
  takeFrom(field: CombatFieldBase): void {
    const ended = this.battles.filter((one) => one.field === field && !one.plays);
    this.battles = this.battles.filter((one) => !ended.includes(one));
    if (ended[0]) field.lastChlgInfo = ended[0].record;
  }

  /** Whether a battle on that field plays, or its end is still to come. */
  has(field: CombatFieldBase): boolean {
    return this.battles.some((battle) => battle.field === field);
  }

  /** Whether the server has been asked how the battle on that field ends: nobody can give it up any more. */
  isDecided(field: CombatFieldBase): boolean {
    return this.playingOn(field)?.request != null;
  }

  /** The requests, or the answers to them, were lost. */
  askAgain(): void {
    const open = this.battles.filter(({ told }) => told.length === 0);
    const requests = open.flatMap(({ request }) => request ?? []);
    for (const request of requests) SysRef.sendRpcNotice(CombatCmd.REQ_CHLG_RET, request);
    if (requests.length > 0) timer.once(patience, this, this.askAgain);
  }

  private playingOn(field: CombatFieldBase): OwnBattle | undefined {
    return this.battles.find((one) => one.field === field && one.plays);
  }
}
