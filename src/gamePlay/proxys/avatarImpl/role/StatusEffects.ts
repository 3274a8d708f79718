/*
 * Keeps the sprites of each status that plays on one role, in a map by status id. A call with a
 * new number of stacks destroys the old sprites, reads the ids and motions from the row, plays
 * them on the role and stores them. Visibility is set in refresh alone, so it has to run again
 * whenever the role dies or comes back.
 */
import type { Sprite } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import type { StatusRow } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import type { RoleFigure } from './RoleFigure';

interface Shown {
  stacks: number;
  effects: Sprite[];
  hideByDeath: boolean;
}

/** The effects that last on a role while it has a status. */
export class StatusEffects {
  private readonly shown = new Map<number, Shown>();

  constructor(private readonly role: RoleFigure) {}

  /** The same status shows anew when the number of its stacks has changed. */
  add(row: StatusRow, stacks: number): void {
    if (this.shown.get(row.id)?.stacks === stacks) return;
    this.remove(row.id);
    const entries = entriesOf(row, stacks);
    // Nothing is stored here, so the status stays absent from the map though its old sprites are
    // already gone.
    if (entries.length === 0) return;
    const effects = entries
      .map(([id = '', motion]) => this.play(row, id, motion))
      .filter((effect) => effect !== null);
    const hideByDeath = !!row.hideByDeath;
    this.shown.set(row.id, { stacks, effects, hideByDeath });
    this.refresh();
  }

  remove(statusId: number): void {
    for (const effect of this.shown.get(statusId)?.effects ?? []) effect.destroy();
    this.shown.delete(statusId);
  }

  removeAll(): void {
    // Deleting the current key while a Map is iterated is allowed and skips none of the others.
    for (const id of this.shown.keys()) this.remove(id);
  }

  /** Some are not to be seen on the dead. */
  refresh(): void {
    for (const { effects, hideByDeath } of this.shown.values()) {
      for (const effect of effects) effect.visible = !(hideByDeath && this.role.dead);
    }
  }

  private play(row: StatusRow, id: string, motion: string | undefined): Sprite | null {
    const effect = row.isFrameEff
      ? ResGetTools.playEffect(this.role, id, motion, true)
      : ResGetTools.playSkEffect(this.role, id, motion, true);
    // Index 0 is the very back, so a later effect lies behind the earlier ones too.
    if (effect && !row.coverRole) this.role.setChildIndex(effect, 0);
    return effect;
  }
}

/** Ids of effects, some with their motions. */
function entriesOf({ stackableEff, effID }: StatusRow, stacks: number): string[][] {
  if (hasEffects(stackableEff)) {
    // Stacks count from 1: for "1_a,2_a|3_b", 2 stacks take "2_a|3_b" and give [["2", "a"], ["3",
    // "b"]]. A count of 0 or one past the last entry gives no effects.
    const entry = stackableEff.split(',')[stacks - 1];
    return entry ? entry.split('|').map((pair) => pair.split('_')) : [];
  }
  return hasEffects(effID) ? effID.split('|').map((id) => [id]) : [];
}

function hasEffects(cell: string | undefined): cell is string {
  return !!cell && cell !== '0';
}
