import type { Picture } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { ManagerBase } from './Managers/ManagerBase';

/**
 * What others ask of features that have no field in `SysRef`: icon cells and other parts of the
 * toolkit, and numbered actions. Each feature enters its own part, and what is missing is not done.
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
  /** Plays a story battle that nobody fights; the panel opens when it ends. */
  playStory(storyId: number, endPanel: ManagerBase): void;
  /** The assistant says something to the player. */
  assistantSays(words: string, speakerName: string, speakerPort: string): void;
  /** Ends the show of newly summoned heroes. */
  closeSummonShow(): void;
  /** Unique id of the hero on the hero screen. */
  shownHero(): number;
  /** Opens the window in which the player changes the role's name. */
  openRename(): void;
  openClanDonation(): void;
  /** Shows how a player's season ended; id 0 is the own role. */
  showSeasonResult(playerId: netData.Id): void;
  /** Opens the choice of buffs in the endless trial. */
  openBuffs(): void;
  /** Takes one of the offered buffs when the player has not chosen after a while. */
  autoSelectBuff(offer: object | null): void;
  /** Shows the card of a hero that the chat keeps under the number. */
  showSharedHero(key: number): void;
  /** Opens the window that shows a hero by the template id. */
  showHero(cardId: number): void;
  /** Lets the player choose how many heroes to make out of fragments. */
  chooseHeroCount(most: number, fragmentId: number): void;
  /** Asks before an item is melted. */
  showMelt(item: ItemRecord): void;
  showRandomBox(item: ItemRecord): void;
  showSelectBox(item: ItemRecord): void;
  /** Picture of a portrait by its id. */
  portraitOf(headId: number): string;
  /** Dresses an image as the border of a portrait; `own` takes the border that the player wears. */
  setPortraitBorder(image: Picture, borderId: number, endTime?: number, own?: boolean): void;
  /** Draws the player's own figures on panels anew. */
  updateOwnFigures(): void;
}

export const doors: Partial<Doors> = {};
