import { combatTimer } from '#engine';
import type { PlayerRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerRole';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { CombatStage } from './CombatStage';

/** Weapons up, and a shout. */
const cheer = 'cast1';

/** From one voice to the next, and until the first one begins again. */
const gap = 110;
const pause = 1900;

/** Those who have won: they cheer when the battle is decided, and stand on the field until it is left. */
export class CombatVictors {
  /** Where they stand while the battle is not over yet. */
  private stages: CombatStage[] = [];

  constructor(private readonly field: CombatFieldBase) {}

  /** Those who have left their places; nobody before the first battle was shown. */
  private get staying(): PlayerRole[] {
    return (this.field.view?.boxVictors.children ?? []) as PlayerRole[];
  }

  celebrate(left: boolean): void {
    const { stageDic } = this.field;
    this.stages = [...stageDic.values()].filter(
      ({ isFoe, model }) => isFoe !== left && model?.dead === false,
    );
    for (const { cret, model } of this.stages) {
      // What has been done to them is past.
      for (const { dwStatusId } of cret!.stateArr) model!.delStateEff(dwStatusId);
    }
    this.cheerInTurn();
    combatTimer.loop(pause, this, this.cheerInTurn);
  }

  /** Lets them out of their places, which the next battle needs. */
  stay(): void {
    this.stages.sort((a, b) => a.y - b.y);
    for (const stage of this.stages) stage.releaseModel(this.field.view.boxVictors);
    this.stages = [];
  }

  clear(): void {
    combatTimer.clearAll(this);
    this.stages = [];
    for (const figure of [...this.staying]) figure.destroy();
  }

  private cheerInTurn(): void {
    const standing = this.stages.map(({ model }) => model);
    for (const [index, figure] of [...standing, ...this.staying].entries()) {
      const call = () => figure?.gotoAndPlay(false, cheer);
      combatTimer.once(index * gap, this, call, [], false);
    }
  }
}
