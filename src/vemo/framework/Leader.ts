import type { Buildable } from '#engine';
import { AbstractTracker } from '../tools/AbstractTracker';
import { Bundle } from './Bundle';
import type { BundleContext } from './BundleContext';
import { BundleEvent } from './BundleEvent';
import { Caster } from './Caster';
import { LeaderEvent } from './LeaderEvent';
import type { IBundleHandler, IFollower, ILeaderHandler, ServiceRecord } from './roles';
import { TotemNotice } from './TotemNotice';

/**
 * The bundle that receives every notice for its totem.
 *
 * Make leaders with `create`: their lists are read when their constructors are through, and
 * before the framework knows them.
 */
export abstract class Leader extends Bundle implements Buildable, IBundleHandler {
  private readonly leaderCaster = new Caster<ILeaderHandler, LeaderEvent>();
  private readonly followers: IFollower[] = [];
  private readonly followersByNotice = new Map<string, IFollower[]>();
  private ownNotices: readonly string[] = [];
  private ownServices: readonly ServiceRecord[] = [];
  private notices: string[] = [];
  private services: ServiceRecord[] = [];

  /** Of a totem's leaders the one with the highest level leads. */
  constructor(
    context: BundleContext,
    private readonly level = 0,
  ) {
    super(context);
    AbstractTracker.abstract(this, Leader);
    this.addBundleListener(this);
  }

  setUp(): void {
    this.ownNotices = this.getLeaderNoticeList();
    this.ownServices = this.getLeaderSerivceList();
    this.rebuildLists();
  }

  /** The names of the notices that this leader receives. */
  getLeaderNoticeList(): readonly string[] {
    return [];
  }

  /** The services that this leader offers to other bundles. */
  getLeaderSerivceList(): readonly ServiceRecord[] {
    return [];
  }

  /** Runs once, when the bundle has just become active. */
  initializeLeader(): void {}

  /** Gets every notice for the totem; hands it to the followers that listed its name. */
  execute(notice: TotemNotice): void {
    for (const follower of this.followersByNotice.get(notice.getName()) ?? []) follower.run(notice);
  }

  /** Runs every 30 ms while the framework runs. */
  update(): void {}

  /** Posts a notice; one of level 0 is delivered before this returns. */
  send(name: string, body: unknown = null, type: string | null = null, level = 2): void {
    if (this.isDead()) {
      this.logger.debug('不能使用方法[send]模块已停止！');
      return;
    }
    this.context.sendNotice(new TotemNotice(name, body, type, this.getTotem(), level));
  }

  getLevel(): number {
    return this.level;
  }

  override isLeader(): this is Leader {
    return true;
  }

  override getNoticeList(): readonly string[] {
    return this.notices;
  }

  override getServiceList(): readonly ServiceRecord[] {
    return this.services;
  }

  getFollowers(): readonly IFollower[] {
    return this.followers;
  }

  hasFollower(bundle: IFollower): boolean {
    return this.followers.includes(bundle);
  }

  addFollower(bundle: IFollower): IFollower {
    if (this.hasFollower(bundle)) return bundle;
    this.followers.push(bundle);
    this.addLeaderListener(bundle);
    this.rebuildLists();
    return bundle;
  }

  removeFollower(bundle: IFollower): IFollower {
    const at = this.followers.indexOf(bundle);
    if (at < 0) return bundle;
    this.removeLeaderListener(bundle);
    this.followers.splice(at, 1);
    this.rebuildLists();
    return bundle;
  }

  addLeaderListener(handler: ILeaderHandler): void {
    this.leaderCaster.addListener(handler, handler.leaderHandle);
    this.dispatchLeaderEvent(new LeaderEvent(LeaderEvent.FOLLOWER_ADDED, this));
  }

  removeLeaderListener(handler: ILeaderHandler): void {
    this.leaderCaster.removeListener(handler);
    this.dispatchLeaderEvent(new LeaderEvent(LeaderEvent.FOLLOWER_REMOVED, this));
  }

  dispatchLeaderEvent(event: LeaderEvent): void {
    this.leaderCaster.dispatch(event);
  }

  /** The leader listens to its own bundle events. */
  handle(event: BundleEvent): void {
    if (event.type === BundleEvent.STARTED) {
      this.dispatchLeaderEvent(new LeaderEvent(LeaderEvent.ACTIVED, this));
    } else if (event.type === BundleEvent.STOPPED) {
      this.dispatchLeaderEvent(new LeaderEvent(LeaderEvent.DIEING, this));
    }
  }

  protected override initializeBundle(): void {
    super.initializeBundle();
    this.initializeLeader();
  }

  private rebuildLists(): void {
    this.notices = [...this.ownNotices];
    this.services = [...this.ownServices];
    this.followersByNotice.clear();
    const taken = new Set<string>();
    for (const follower of this.followers) {
      for (const name of follower.getNoticeList()) this.addFollowerNotice(name, follower);
      for (const record of follower.getServiceList()) this.addFollowerService(record, taken);
    }
  }

  private addFollowerNotice(name: string, follower: IFollower): void {
    const followers = this.followersByNotice.get(name);
    if (followers) followers.push(follower);
    else this.followersByNotice.set(name, [follower]);
    if (!this.ownNotices.includes(name)) this.notices.push(name);
  }

  private addFollowerService(record: ServiceRecord, taken: Set<string>): void {
    if (taken.has(record.alias)) {
      this.logger.warn(`函数重复注册！[${record.alias}@${this}]`);
      return;
    }
    taken.add(record.alias);
    this.services.push(record);
  }
}
