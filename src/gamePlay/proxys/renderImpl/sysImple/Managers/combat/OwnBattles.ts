import { SysRef } from '../../SysRef';
import { CombatCmd } from './CombatCmd';
import type { CombatFieldBase } from './shared/CombatFieldBase';
import type { ShownBattle } from './shared/ShownBattle';

/**
 * The battles that the player fights himself, each until he knows how it has ended. The server takes no
 * other one before it was asked for the end: that happens when the battle is over, or when nobody watches it
 * any more.
 */
export class OwnBattles {
  /** The oldest first. */
  private battles: ShownBattle[] = [];

  add(battle: ShownBattle): void {
    this.battles.push(battle);
  }

  /** Where the oldest battle was fought about which the server was asked. */
  get asked(): CombatFieldBase | null {
    return this.battles.find(({ request, isDecided }) => request && !isDecided)?.field ?? null;
  }

  /** Whether a battle on that field plays, or its end is still to come. */
  has(field: CombatFieldBase): boolean {
    return this.battles.some((battle) => battle.field === field);
  }

  /** Whether all that there are go on without the player. */
  get areUnseen(): boolean {
    return this.battles.every(({ field, isShown }) => isShown && !field.isOpen);
  }

  /** Has the server settle a battle, once. */
  settle(battle: ShownBattle): void {
    if (battle.request || battle.isDecided) return;
    const hud = SysRef.combatInfoManager;
    battle.request = { fighttype: battle.row.combatType, Giveup: hud?.disContinue ? 1 : 0 };
    if (hud) hud.disContinue = false;
    this.ask(battle);
  }

  /** Asks until there is an answer. */
  private ask(battle: ShownBattle): void {
    if (!this.battles.includes(battle) || battle.isDecided) return;
    SysRef.sendRpcNotice(CombatCmd.REQ_CHLG_RET, battle.request!, () => this.ask(battle));
  }

  /**
   * The end of the oldest battle on that field has come: `show` tells it when the player has seen the battle, or
   * could have.
   */
  tellEnd(field: CombatFieldBase | null, show: () => void): void {
    const battle = this.battles.find((one) => one.field === field);
    if (!battle) {
      show();
      return;
    }
    battle.tellEnd(() => {
      this.close(battle);
      show();
    });
  }

  private close(battle: ShownBattle): void {
    this.battles = this.battles.filter((one) => one !== battle);
    // The player may have watched another one there since.
    battle.field.last = battle;
  }
}
