/*
 * Matches requests for services with the leaders that offer them, using two first-in, first-out
 * queues. A quest waits in calls until nextQueue runs its service; an answer handed to returnQuest
 * waits in returns until a later step gives it to the asker. Offers are keyed by alias and shared
 * by registration and execution.
 */
import { guarded, looseEquals } from '#engine';
import type { FrameworkAbstract } from './FrameworkAbstract';
import type { IQuestQueue, Service } from './roles';
import type { ServiceQuest } from './ServiceQuest';

interface Offer {
  service: Service;
  /** The totem whose leader runs the service. */
  owner: string;
}

/** The services that leaders offer, the quests that wait for them and the answers on their way. */
export class MethodTree implements IQuestQueue {
  private readonly offers = new Map<string, Offer>();
  private readonly calls: ServiceQuest[] = [];
  private readonly returns: { quest: ServiceQuest; answer: unknown }[] = [];

  constructor(private readonly framework: FrameworkAbstract) {}

  get queueLen(): number {
    return this.returns.length + this.calls.length;
  }

  hasMethod(alias: string): boolean {
    return this.offers.has(alias);
  }

  addMethod(alias: string, service: Service, owner: string): void {
    // A later offer under the same alias replaces the earlier one, along with its owner.
    this.offers.set(alias, { service, owner });
  }

  removeMethod(alias: string, service: Service): void {
    // Deletes only if this very function is still on offer, so a late removal by a former provider
    // leaves its replacement in place.
    if (this.getMethod(alias) === service) this.offers.delete(alias);
  }

  getMethod(alias: string): Service | null {
    return this.offers.get(alias)?.service ?? null;
  }

  getMethodOwner(alias: string): string | null {
    return this.offers.get(alias)?.owner ?? null;
  }

  getOwnerMethods(owner: string): string[] {
    return [...this.offers].filter(([, offer]) => offer.owner === owner).map(([alias]) => alias);
  }

  /** A quest whose arguments equal the first ones of a waiting quest is dropped. */
  addQuest(quest: ServiceQuest): void {
    const args = quest.getArgs();
    const known = this.calls.some((waiting) =>
      args.every((arg, index) => looseEquals(arg, waiting.getArgs()[index])),
    );
    if (!known) this.calls.push(quest);
  }

  returnQuest(quest: ServiceQuest, answer: unknown): void {
    this.returns.push({ quest, answer });
  }

  /** Runs the oldest call and then delivers the oldest answer. */
  nextQueue(): void {
    const call = this.calls.shift();
    if (call) this.executeQuest(call);
    // Taken after the call has run, so an answer queued during that call can go out in the same
    // pass if no older one waits.
    const back = this.returns.shift();
    if (back) this.executeReturn(back.quest, back.answer);
  }

  executeQuest(quest: ServiceQuest): void {
    const alias = quest.getService();
    const offer = this.offers.get(alias);
    if (!offer) {
      this.framework.logger.error(`调用的函数未注册！[${quest.getOwner()}::${alias}]`);
      return;
    }
    // Looked up at run time, so a leader that has since taken over the totem serves quests queued
    // before the change.
    const leader = this.framework.totemManager.getLeaderByTotem(offer.owner);
    guarded(() => offer.service.call(leader, quest));
  }

  executeReturn(quest: ServiceQuest, answer: unknown): void {
    guarded(() => quest.callback(answer));
    // Must follow the callback, which still needs the method and owner that clear drops.
    quest.clear();
  }
}
