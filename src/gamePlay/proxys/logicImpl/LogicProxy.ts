import type { LogicFacade, LogicLeader } from '#src/game/bry/logic/LogicLeader';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { registerCodecs } from './codecs';
import { CommandHandler } from './handlers/CommandHandler';
import { CretHandler } from './handlers/CretHandler';
import { EffectLimits } from './handlers/EffectLimits';
import { FightHandler } from './handlers/FightHandler';
import { ItemHandler } from './handlers/ItemHandler';
import { MapHandler } from './handlers/MapHandler';
import { RoleHandler } from './handlers/RoleHandler';
import { SettingHandler } from './handlers/SettingHandler';
import { ValueHandler } from './handlers/ValueHandler';
import type { BagRefresh } from './itemNotice/BagRefreshCus';
import type { BagSlots } from './itemNotice/BagSlotsChangeCus';
import type { ItemUpdate } from './itemNotice/ItemUpdateCus';
import type { CretAttr } from './logicNotice/CretAttrCus';
import type { CretFeature } from './logicNotice/CretFeatureCus';
import { Data } from './materias/Data';
import type { ItemRecord } from './materias/ItemRecord';
import { ModelRoot } from './materias/ModelRoot';
import { SysCfgEnum } from './types/SysCfgEnum';

const neededTotems = ['avatar', 'Render', 'resource', 'map'];

/**
 * The logic layer: it keeps the player's data as the server tells it, and tells the other sides.
 * Operations for what the server does not send to this client are members of the handlers alone.
 */
export class LogicProxy implements LogicFacade {
  static _proxy: LogicLeader;

  readonly items: ItemHandler;
  readonly roles: RoleHandler;
  readonly values: ValueHandler;
  readonly crets: CretHandler;
  readonly fights: FightHandler;
  readonly maps: MapHandler;
  readonly commands: CommandHandler;
  readonly settings: SettingHandler;

  constructor(
    proxy: LogicLeader,
    private readonly context: BundleContext,
  ) {
    LogicProxy._proxy = proxy;
    if (!this.readyModule()) throw new Error('系统初始化错误');
    const data = new Data();
    ModelRoot.data = data;
    registerCodecs();
    const effects = new EffectLimits();
    this.items = new ItemHandler(data);
    this.roles = new RoleHandler(data);
    this.values = new ValueHandler(data);
    this.crets = new CretHandler(data);
    this.fights = new FightHandler(data, effects);
    this.maps = new MapHandler(data, this.roles, effects);
    this.commands = new CommandHandler(data, this.items);
    this.settings = new SettingHandler(data);
  }

  static get data(): Data {
    return ModelRoot.data;
  }

  get data(): Data {
    return ModelRoot.data;
  }

  get fps(): number {
    return this.maps.fps;
  }

  /** Nothing is gathered any more. */
  get StuffPicking(): boolean {
    return false;
  }

  get isFreeShift(): boolean {
    return this.data.sysEnumSet(SysCfgEnum.FREE_SHIFT);
  }

  /** Whether all the leaders are there that this layer speaks to. */
  readyModule(): boolean {
    return neededTotems.every((totem) => this.context.getLeaderByTotem(totem) !== null);
  }

  parseSrvData(body: netData.stServerBaseInfo): void {
    this.settings.parseSrvData(body);
  }

  handleFeatureBack(body: CretFeature): void {
    this.roles.handleFeatureBack(body);
  }

  handleBagInit(body: BagRefresh): void {
    this.items.handleBagInit(body);
  }

  handleBagSlotsChange(body: BagSlots): void {
    this.items.handleBagSlotsChange(body);
  }

  handleItemUpdate(body: ItemUpdate): void {
    this.items.handleItemUpdate(body);
  }

  handleItemDel(body: netData.stCretDeleteItem): void {
    this.items.handleItemDel(body);
  }

  handleItemUseBack(body: netData.stCretUseItemRet): void {
    this.items.handleItemUseBack(body);
  }

  useItemRequest(item: ItemRecord | null): void {
    this.items.useItemRequest(item);
  }

  handleBaseAttrChange(body: CretAttr): void {
    this.values.handleBaseAttrChange(body);
  }

  handleAbilityChange(body: netData.stCertAbility): void {
    this.values.handleAbilityChange(body);
  }

  handleWealthChange(body: netData.stCretValueChange): void {
    this.values.handleWealthChange(body);
  }

  handleVipLevChange(body: netData.stVipLevelYB): void {
    this.values.handleVipLevChange(body);
  }

  handleUICommand(cmd: string, body?: unknown, _type?: string): void {
    this.commands.handleUICommand(cmd, body);
  }

  handleMapCommand(cmd: string, body?: unknown, _type?: string): void {
    this.commands.handleMapCommand(cmd, body);
  }
}
