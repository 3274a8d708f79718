import { guarded } from '#engine';
import { BundleStates } from './BundleStates';
import type { FrameworkAbstract } from './FrameworkAbstract';
import { FrameworkEvent } from './FrameworkEvent';
import type { Leader } from './Leader';
import type { IFollower, IFrameworkHandler, IQuestQueue } from './roles';
import type { TotemNotice } from './TotemNotice';
import { TotemNoticeController } from './TotemNoticeController';

interface LeaderEntry {
  id: number;
  level: number;
}

/**
 * The notice bus: gives every totem its leader and every leader its notices.
 *
 * A totem is a named group of bundles. Nothing that waits is delivered, and no leader is updated,
 * before all bundles of all totems are active.
 */
export class TotemManager implements IFrameworkHandler, IQuestQueue {
  private readonly controller = new TotemNoticeController();
  /** In the order in which the totems got their first leader; updates follow it. */
  private readonly leaders = new Map<string, Leader>();
  /** Every leader that a totem has had, highest level first. */
  private readonly leaderLists = new Map<string, LeaderEntry[]>();
  /** What is still missing of each totem. */
  private readonly pending = new Map<string, string[]>();
  /** Bundles whose totem had no leader when they were activated. */
  private parked: IFollower[] = [];
  private allReady = false;

  constructor(private readonly framework: FrameworkAbstract) {}

  get queueLen(): number {
    return this.controller.queueLen;
  }

  /** True once every bundle is active and sorted into its totem. */
  isTotemAlreadyActived(): boolean {
    return this.allReady;
  }

  frameworkHandle(event: FrameworkEvent): void {
    if (event.type === FrameworkEvent.START) this.frameworkStart();
  }

  sendTotemNotice(notice: TotemNotice): void {
    if (notice.getLevel() === 0) this.executeNotice(notice);
    else this.controller.pushNotice(notice);
  }

  /** Delivers a notice to every totem registered for it, also to those that join meanwhile. */
  executeNotice(notice: TotemNotice): void {
    for (const totem of this.controller.getNoticeListener(notice.getName())) {
      const leader = this.leaders.get(totem);
      if (leader) guarded(() => leader.execute(notice));
    }
  }

  nextQueue(): void {
    if (!this.allReady) return;
    const notice = this.controller.nextQueue();
    if (notice) this.executeNotice(notice);
  }

  registerNotice(name: string, totem: string): void {
    if (this.controller.hasListener(name, totem)) {
      this.framework.logger.debug(`重复注册消息接收！[${name}->${totem}]`);
      return;
    }
    this.framework.logger.debug(`注册接收消息[${name}->${totem}]`);
    this.controller.addServiceListener(name, totem);
  }

  removeNotice(name: string, totem: string): void {
    if (!this.controller.hasListener(name, totem)) return;
    this.framework.logger.debug(`删除接收消息[${name}->${totem}]`);
    this.controller.removeServiceListener(name, totem);
  }

  /** Sorts a bundle that was just activated into its totem. */
  updateTotemBundles(totem: string, bundleID: number): void {
    const bundle = this.framework.bundleManager.getBundleById(bundleID);
    if (!bundle) return;
    if (bundle.isLeader()) {
      this.addTotemLeader(totem, bundleID, bundle.getLevel());
      this.changeTotemLeader(totem, bundle);
    } else {
      this.addMember(totem, bundle as IFollower);
    }
    const pending = this.pending.get(totem);
    const at = pending?.indexOf(bundle.getSymbolicName()) ?? -1;
    if (at >= 0) pending?.splice(at, 1);
    this.checkTotemReady();
  }

  addTotemLeader(totem: string, bundleID: number, level: number): void {
    const list = this.leaderLists.get(totem) ?? [];
    if (!list.some(({ id }) => id === bundleID)) list.push({ id: bundleID, level });
    list.sort((a, b) => b.level - a.level);
    this.leaderLists.set(totem, list);
  }

  /** A leader of higher level takes the totem over; any other one stays in reserve. */
  changeTotemLeader(totem: string, leader: Leader): void {
    const old = this.leaders.get(totem);
    if (!old) this.setFirstLeader(totem, leader);
    else if (old.getLevel() < leader.getLevel()) this.replaceLeader(totem, old, leader);
  }

  /** The leader in reserve that comes after the given one. */
  getNextTotemLeader(totem: string, currentLeaderID: number): Leader | null {
    const list = this.leaderLists.get(totem) ?? [];
    const next = list[list.findIndex(({ id }) => id === currentLeaderID) + 1];
    return next ? (this.framework.bundleManager.getBundleById(next.id) as Leader) : null;
  }

  /** Leaves a totem without a leader; what is registered for it stays. */
  killTotem(totem: string): void {
    this.leaders.delete(totem);
  }

  checkTotemReady(): void {
    const { logger } = this.framework;
    for (const [totem, missing] of this.pending) {
      if (missing.length > 0) return;
      logger.debug(`图腾[${totem}]已创建完成！`);
      if (!this.leaders.has(totem)) logger.info(`图腾[${totem}]没有Leader！`);
      this.pending.delete(totem);
    }
    this.allReady = true;
    logger.info('图腾群族准备完成，系统开始运行。');
    this.framework.resume();
  }

  updateLeaders(): void {
    for (const leader of this.leaders.values()) guarded(() => this.updateLeader(leader));
  }

  updateLeader(leader: Leader): void {
    if (leader.getState() === BundleStates.ACTIVE) leader.update();
    else if (leader.isDead()) this.succeed(leader);
  }

  updateLeaderRegister(leader: Leader): void {
    for (const name of leader.getNoticeList()) this.registerNotice(name, leader.getTotem());
    for (const { alias, service } of leader.getServiceList()) {
      this.framework.bundleManager.registerService(alias, service, leader.getBundleID());
    }
  }

  removeLeaderRegister(leader: Leader): void {
    for (const name of leader.getNoticeList()) this.removeNotice(name, leader.getTotem());
    for (const { alias, service } of leader.getServiceList()) {
      this.framework.bundleManager.removeService(alias, service);
    }
  }

  updateRegister(): void {
    for (const leader of this.leaders.values()) {
      this.removeLeaderRegister(leader);
      this.updateLeaderRegister(leader);
    }
  }

  getLeaderByTotem(totem: string): Leader | null {
    return this.leaders.get(totem) ?? null;
  }

  /** The bundles that the environment puts into a totem. */
  getTotemSymbolics(totem: string): string[] {
    const entries = [...this.framework.symbolics.values()];
    return entries.filter((entry) => entry.getTotem() === totem).map((one) => one.getSymbolic());
  }

  getTotemBySymbolic(symbolic: string): string | null {
    return this.framework.symbolics.get(symbolic)?.getTotem() ?? null;
  }

  private frameworkStart(): void {
    this.framework.logger.info('系统启动中，建立图腾。挂起所有事务。');
    this.framework.suspend();
    this.allReady = false;
    this.parked = [];
    for (const table of [this.leaders, this.leaderLists, this.pending]) table.clear();
    for (const entry of this.framework.symbolics.values()) {
      const totem = entry.getTotem();
      this.pending.set(totem, this.getTotemSymbolics(totem));
    }
  }

  private addMember(totem: string, bundle: IFollower): void {
    const leader = this.leaders.get(totem);
    if (leader) leader.addFollower(bundle);
    else this.parked.push(bundle);
  }

  private setFirstLeader(totem: string, leader: Leader): void {
    const label = `${leader.getBundleID()}?${leader.getLevel()}`;
    this.framework.logger.debug(`图腾leader设置[${totem}(to:${label})]`);
    this.leaders.set(totem, leader);
    const followers = this.parked.filter((bundle) => bundle.getTotem() === totem);
    this.parked = this.parked.filter((bundle) => !followers.includes(bundle));
    for (const bundle of followers) leader.addFollower(bundle);
    this.updateLeaderRegister(leader);
  }

  private replaceLeader(totem: string, old: Leader, next: Leader): void {
    const from = `${old.getBundleID()}?${old.getLevel()}`;
    const to = `${next.getBundleID()}?${next.getLevel()}`;
    this.framework.logger.debug(`图腾leader改变[${totem}(from:${from} ,to:${to})]`);
    this.leaders.set(totem, next);
    for (const bundle of [...old.getFollowers()]) {
      old.removeFollower(bundle);
      next.addFollower(bundle);
    }
    this.removeLeaderRegister(old);
    this.updateLeaderRegister(next);
  }

  /** The next leader in reserve follows a dead one. */
  private succeed(dead: Leader): void {
    const totem = dead.getTotem();
    const next = this.getNextTotemLeader(totem, dead.getBundleID());
    if (!next) {
      this.killTotem(totem);
      return;
    }
    this.replaceLeader(totem, dead, next);
    next.update();
  }
}
