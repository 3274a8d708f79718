import type { Bundle } from './Bundle';
import type { BundleContext } from './BundleContext';
import type { BundleEvent } from './BundleEvent';
import type { FrameworkEvent } from './FrameworkEvent';
import type { LeaderEvent } from './LeaderEvent';
import type { ServiceQuest } from './ServiceQuest';
import type { TotemNotice } from './TotemNotice';

/** Creates the bundle of one environment entry and adds it to the context that it is given. */
export interface IBundleActivator {
  start(context: BundleContext): void;
}

export interface IFrameworkHandler {
  frameworkHandle(event: FrameworkEvent): void;
}

export interface IBundleHandler {
  handle(event: BundleEvent): void;
}

export interface ILeaderHandler {
  leaderHandle(event: LeaderEvent): void;
}

/** A bundle that gets its notices from the leader of its totem. */
export interface IFollower extends Bundle, ILeaderHandler {
  run(notice: TotemNotice): void;
}

/** A queue that the framework works step by step. */
export interface IQuestQueue {
  readonly queueLen: number;
  nextQueue(): void;
}

/** An operation of a leader that answers a quest through the `result` of its context. */
export type Service = (quest: ServiceQuest) => void;

export interface ServiceRecord {
  alias: string;
  service: Service;
}
