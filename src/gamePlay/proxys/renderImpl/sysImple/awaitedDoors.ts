import type { Sprite } from '#engine';

/** What is asked of features that do not exist yet. Whoever builds one takes its doors from here. */
export interface AwaitedDoors {
  openClanDonation(): void;
  /** Offers an item for sale; the function runs when some have been bought. */
  buyItem(id: number, then?: () => void): void;
  /** Shows how a player's season ended; id 0 is the own role. */
  showSeasonResult(playerId: netData.Id): void;
  /** Opens the choice of buffs in the endless trial. */
  openBuffs(): void;
  /** Takes one of the offered buffs when the player has not chosen after a while. */
  autoSelectBuff(offer: object | null): void;
  /** Shows the rewards of the endless trial in that box. */
  placeEndlessRewards(box: Sprite): void;
}
