import { clock, looseEquals } from '#engine';
import type { VIPInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/vip/VIPTpl';
import { Bag } from './Bag';
import type { Cret } from './Cret';
import type { DropItem } from './DropItem';
import type { MapRecord } from './MapRecord';
import { Record } from './Record';
import { Role } from './Role';
import type { SimpleCret } from './SimpleCret';
import { Vault } from './Vault';
import { Wealth } from './Wealth';

/** The root's values by `CommonVK`. What nobody has written is absent. */
interface DataValues {
  mainRole: Role;
  crets: { [tmpId: string]: Cret };
  wealth: Wealth;
  bag: Bag;
  vault: Vault;
  treasure: Bag;
  dropItems: { [tmpId: string]: DropItem };
  vipTpl?: VIPInfo | null;
  setting?: number;
  pickSetting?: number;
  huntSetting?: object;
  pkMode?: number;
  map?: MapRecord;
  operRole?: Role;
  operPrio?: number[];
  simpleCrets?: { [tmpId: string]: SimpleCret };
}

const treasureCells = 1000;
const daySeconds = 86_400;

/** The root of all that the client knows of the player and the world. */
export class Data extends Record<DataValues> {
  /** A moment of the server's opening, and of its merge with others (0 for none), in seconds. */
  openSrvSec?: number;
  svrMergeTSec?: number;
  IsMergeSrv = false;
  PfID = 0;
  /** Where the own role lives; part of its name on other servers. */
  PlatForm: { platform: unknown; zoneid: unknown } | null = null;
  /** The own role's unique id. */
  OnlyId: netData.Id = 0;
  /** Second in which the role was made. */
  CreateRole = 0;
  /** How often the role was renamed. */
  RenameTime = 0;
  /** Places for heroes, and how often places were bought. */
  BagSize = 0;
  BagBuyTime = 0;
  worldLev = 0;
  IsPointGold = false;

  /** The player's roles by their class. */
  readonly classes: { [job: string]: Role | undefined } = Object.create(null);

  private readonly srvSys = new Arrival();
  private readonly srvRun = new Arrival();

  constructor() {
    super();
    this.sv('mainRole', new Role());
    this.sv('crets', Object.create(null));
    this.sv('wealth', new Wealth());
    this.sv('bag', new Bag(0));
    this.sv('vault', new Vault());
    this.sv('treasure', new Bag(treasureCells));
    this.sv('dropItems', Object.create(null));
  }

  get mainRole(): DataValues['mainRole'] {
    return this.v('mainRole');
  }

  get crets(): DataValues['crets'] {
    return this.v('crets');
  }

  get wealth(): DataValues['wealth'] {
    return this.v('wealth');
  }

  get bag(): DataValues['bag'] {
    return this.v('bag');
  }

  get vault(): DataValues['vault'] {
    return this.v('vault');
  }

  get treasure(): DataValues['treasure'] {
    return this.v('treasure');
  }

  get dropItems(): DataValues['dropItems'] {
    return this.v('dropItems');
  }

  get vipTpl(): DataValues['vipTpl'] {
    return this.v('vipTpl');
  }

  get sysSettings(): DataValues['setting'] {
    return this.v('setting');
  }

  get map(): DataValues['map'] {
    return this.v('map');
  }

  get operRole(): DataValues['operRole'] {
    return this.v('operRole');
  }

  get operPrio(): DataValues['operPrio'] {
    return this.v('operPrio');
  }

  get simpleCrets(): DataValues['simpleCrets'] {
    return this.v('simpleCrets');
  }

  /** The server's clock in seconds, with a fraction; none before the server has told it. */
  get srvSysSec(): number | undefined {
    return this.srvSys.now(1000);
  }

  set srvSysSec(value: number | undefined) {
    this.srvSys.set(value);
  }

  /** The same for sums and comparisons: 0 before the server has told it. */
  get serverNow(): number {
    return this.srvSysSec ?? 0;
  }

  /** Milliseconds since the server started. */
  get srvRunMiniSec(): number | undefined {
    return this.srvRun.now(1);
  }

  set srvRunMiniSec(value: number | undefined) {
    this.srvRun.set(value);
  }

  /** The day of the server, 1 for the first 24 hours. */
  get openSrvDay(): number {
    return Math.ceil((this.serverNow - this.openSrvSec!) / daySeconds);
  }

  sysEnumSet(bit: number): boolean {
    return (bit & (this.sysSettings ?? 0)) !== 0;
  }

  /** The own role, or a creature of the map. */
  findCret(tmpId: number): Cret | undefined {
    return this.isMyRole(tmpId) ? this.mainRole : this.crets[tmpId];
  }

  isMyRole(tmpId: number | string): boolean {
    return looseEquals(tmpId, this.mainRole.tmpID);
  }

  isMyTarget(tmpId: number | string): boolean {
    return looseEquals(tmpId, this.mainRole.targetID);
  }
}

/** A time that the server told, and the moment at which it came. */
class Arrival {
  private value?: number;
  private arrived = 0;

  /** The same value again does not move the clock. */
  set(value: number | undefined): void {
    if (value === this.value) return;
    this.value = value;
    this.arrived = clock.present;
  }

  /** `unit` is the number of milliseconds in one of the value. */
  now(unit: number): number | undefined {
    return this.value === undefined ? undefined : this.value + (clock.now - this.arrived) / unit;
  }
}
