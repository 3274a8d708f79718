import { clock, looseEquals } from '#engine';
import type { VIPInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/vip/VIPTpl';
import { sendRequest } from '../commands';
import { LogicCmd } from '../logicNotice/LogicCmd';
import { Bag } from './Bag';
import { CommonVK } from './CommonVK';
import { CookerCtn } from './CookerCtn';
import type { Cret } from './Cret';
import type { DropItem } from './DropItem';
import type { MapRecord } from './MapRecord';
import { Record } from './Record';
import { Role } from './Role';
import { RuneCtn } from './RuneCtn';
import type { SimpleCret } from './SimpleCret';
import { Vault } from './Vault';
import { WarBeamCtn } from './WarBeamCtn';
import { Wealth } from './Wealth';
import { WingEquipCtn } from './WingEquipCtn';

/** The root's values by `CommonVK`. What nobody has written is absent. */
interface DataValues {
  [CommonVK.MAIN_ROLE]: Role;
  [CommonVK.CRETS]: { [tmpId: string]: Cret };
  [CommonVK.WEALTH]: Wealth;
  [CommonVK.BAG]: Bag;
  [CommonVK.VAULT]: Vault;
  [CommonVK.TREASURE]: Bag;
  [CommonVK.DROP_ITEMS]: { [tmpId: string]: DropItem };
  [CommonVK.COOKER]: CookerCtn;
  [CommonVK.WINGEQUIP]: WingEquipCtn;
  [CommonVK.RUNE]: RuneCtn;
  [CommonVK.WARBEAM_EQUIP]: WarBeamCtn;
  [CommonVK.VIP_TPL]?: VIPInfo | null;
  [CommonVK.SETTING]?: number;
  [CommonVK.PICK_SETTING]?: number;
  [CommonVK.HUNT_SETTING]?: object;
  [CommonVK.PK_MODE]?: number;
  [CommonVK.MAP]?: MapRecord;
  [CommonVK.OPER_ROLE]?: Role;
  [CommonVK.OPER_PRIO]?: number[];
  [CommonVK.SIMPLE_CRETS]?: { [tmpId: string]: SimpleCret };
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
  /** The server tells none of these yet. */
  loginDays = 0;
  MaxLev = 0;
  score = 0;
  ExParagS = 0;
  ExParagM = 0;

  /** The player's roles by their class. */
  readonly classes: { [job: string]: Role | undefined } = Object.create(null);

  private readonly srvSys = new Arrival();
  private readonly srvRun = new Arrival();

  constructor() {
    super();
    this.sv(CommonVK.MAIN_ROLE, new Role());
    this.sv(CommonVK.CRETS, Object.create(null));
    this.sv(CommonVK.WEALTH, new Wealth());
    this.sv(CommonVK.BAG, new Bag(0));
    this.sv(CommonVK.VAULT, new Vault());
    this.sv(CommonVK.TREASURE, new Bag(treasureCells));
    this.sv(CommonVK.DROP_ITEMS, Object.create(null));
    this.sv(CommonVK.COOKER, new CookerCtn());
    this.sv(CommonVK.WINGEQUIP, new WingEquipCtn());
    this.sv(CommonVK.RUNE, new RuneCtn());
    this.sv(CommonVK.WARBEAM_EQUIP, new WarBeamCtn());
  }

  get mainRole() {
    return this.v(CommonVK.MAIN_ROLE);
  }

  get crets() {
    return this.v(CommonVK.CRETS);
  }

  get wealth() {
    return this.v(CommonVK.WEALTH);
  }

  get bag() {
    return this.v(CommonVK.BAG);
  }

  get vault() {
    return this.v(CommonVK.VAULT);
  }

  get treasure() {
    return this.v(CommonVK.TREASURE);
  }

  get dropItems() {
    return this.v(CommonVK.DROP_ITEMS);
  }

  get cooker() {
    return this.v(CommonVK.COOKER);
  }

  get wingEquip() {
    return this.v(CommonVK.WINGEQUIP);
  }

  get rune() {
    return this.v(CommonVK.RUNE);
  }

  get warBeamEquip() {
    return this.v(CommonVK.WARBEAM_EQUIP);
  }

  get vipTpl() {
    return this.v(CommonVK.VIP_TPL);
  }

  get sysSettings() {
    return this.v(CommonVK.SETTING);
  }

  get pickSettings() {
    return this.v(CommonVK.PICK_SETTING);
  }

  get pkMode() {
    return this.v(CommonVK.PK_MODE);
  }

  get map() {
    return this.v(CommonVK.MAP);
  }

  get operRole() {
    return this.v(CommonVK.OPER_ROLE);
  }

  get operPrio() {
    return this.v(CommonVK.OPER_PRIO);
  }

  get simpleCrets() {
    return this.v(CommonVK.SIMPLE_CRETS);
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

  get srvRunSec(): number | undefined {
    return this.srvRunMiniSec === undefined ? undefined : this.srvRunMiniSec / 1000;
  }

  /** The day of the server, 1 for the first 24 hours. */
  get openSrvDay(): number {
    return Math.ceil((this.serverNow - this.openSrvSec!) / daySeconds);
  }

  sysEnumSet(bit: number): boolean {
    return (bit & (this.sysSettings ?? 0)) !== 0;
  }

  pickEnumSet(bit: number): boolean {
    return (bit & (this.pickSettings ?? 0)) !== 0;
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

  /** The life state of the own role: not 0 when it is dead. */
  allTroopDie(): number | undefined {
    return this.mainRole.lifeState;
  }

  allTroopAlive(): boolean {
    return this.mainRole.lifeState !== 1;
  }

  /** Tells the server which role the player operates, and in which order the others follow. */
  sendOperInfoChange(): void {
    const body = { index: this.operPrio?.join('-'), controlIndex: this.operRole?.index };
    sendRequest(LogicCmd.GS_OPER_PRIO, body);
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
