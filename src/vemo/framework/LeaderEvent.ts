/*
 * Tells a leader's listeners, its followers among them, that its bundle started or stopped or that
 * a listener came or went, and carries that leader along.
 */
import { EventRecord } from '#engine';
import type { Leader } from './Leader';

/** Something has changed about a leader or its followers. */
export class LeaderEvent extends EventRecord {
  static readonly ACTIVED = 'ACTIVED';
  static readonly FOLLOWER_ADDED = 'FOLLOWER_ADDED';
  static readonly FOLLOWER_REMOVED = 'FOLLOWER_REMOVED';
  static readonly DIEING = 'DIEING';
  static readonly UPDATE = 'UPDATE';

  constructor(
    type: string,
    private readonly leader: Leader,
  ) {
    super(type);
  }

  getLeader(): Leader {
    return this.leader;
  }
}
