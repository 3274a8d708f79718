import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';

/**
 * What icon cells and other parts of the toolkit ask of features that have no field in `SysRef`.
 * The features stand above the toolkit: each enters its own part, and what is missing is not done.
 */
interface Doors {
  /** Opens the tip that fits the item, without buttons. */
  showItemTip(item: ItemRecord): void;
  /** Opens the plain tip of an item. */
  showPlainItemTip(item: ItemRecord): void;
  showSkillTip(skill: object): void;
  /** Opens the list of ways to get an item. */
  showWaysToGet(itemId: number): void;
  /** Runs a numbered action. */
  doAction(actionId: number, info?: object): void;
  /** The player's contribution in the own clan, -1 without one. */
  clanContribution(): number;
  /** Closes the panel in which a new player makes the role. */
  closeCreateRole(): void;
  /** Unique id of the hero on the hero screen. */
  shownHero(): number;
}

export const doors: Partial<Doors> = {};
