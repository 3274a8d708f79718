import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import type { EventRun } from './EventRun';
import type { Entry } from './rows';

/** How the events of a kind go. What is left out is as for most of them. */
export interface EventKind {
  /** Whether the player may take an entry; when as much is counted as it asks for. */
  isReady?(player: Player, entry: Entry, run: EventRun): boolean;
  /** Whether an entry is there to be bought: it never calls for the player. */
  isOffer?(entry: Entry): boolean;
  /** Whether entries without a limit can be had again and again; of most events just once. */
  isShop?: boolean;
  /** Takes the price of some copies, or refuses; most cost nothing. */
  charge?(player: Player, entry: Entry, copies: number, run: EventRun): void;
  /** Copies of an entry that are left for the whole server. */
  left?(player: Player, entry: Entry, run: EventRun): number;
  /** Whether it has a dot; as long as an entry can be taken. */
  waits?(player: Player, run: EventRun): boolean;
  /** What its end brings to a player. */
  end?(player: Player, run: EventRun): void;
  /** What the state tells besides. */
  more?(player: Player, run: EventRun): Draft<netData.stQueryDetailOAInfo_RET>;
}

/** By the number of the client's page. An event is open only when its kind stands here. */
export const eventKinds = new Map<number, EventKind>();

/** The feature that runs the events of a kind. */
export function eventFeature(kind: number, rules: EventKind = {}): Feature {
  eventKinds.set(kind, rules);
  return new Feature();
}
