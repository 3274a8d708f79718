/*
 * Applies the server's item messages to the bag, the vault, the treasure and the worn equipment,
 * then sends commands so that the screens follow. Each container maps item ids to records and
 * keeps a separate set of ids for items that the tables lack; both take up cells, so the used
 * count covers both. A full list replaces a container's content, while single updates go through
 * store and remove, which keep that count right. The bag has references per kind besides, and the
 * equipment an index by slot, and both must change together with the items. Cool-downs live on the
 * item records and are carried over whenever a record is replaced.
 */
import { clock } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { EventSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/EventSoundRes';
import { avatarCommand, playSound, renderCommand, sendRequest } from '../commands';
import type { BagRefresh } from '../itemNotice/BagRefreshCus';
import type { BagSlots } from '../itemNotice/BagSlotsChangeCus';
import { ItemNotice } from '../itemNotice/ItemNotice';
import type { ItemUpdate } from '../itemNotice/ItemUpdateCus';
import type { Bag } from '../materias/Bag';
import { BagVK } from '../materias/BagVK';
import type { Container } from '../materias/Container';
import type { Data } from '../materias/Data';
import type { DropItem } from '../materias/DropItem';
import type { ItemRecord, OwnedItems } from '../materias/ItemRecord';
import { ModelRoot } from '../materias/ModelRoot';
import type { Role } from '../materias/Role';
import { QueryTools } from '../QueryTools';
import { BagType } from '../types/BagType';
import { CretType } from '../types/CretType';

/** Kinds of cells in the message of cell counts. */
const bagCells = 1;
/**
 * These two are compared with btBagType only; the place of an item goes by BagType.
 */
const vaultCells = 2;

/** Keeps the item containers as the server tells, and tells the screens what has changed. */
export class ItemHandler {
  constructor(private readonly data: Data) {}

  /** All items of one place. */
  handleBagInit(body: BagRefresh): void {
    const { btPosition, arItems } = body;
    // Worn items come through handleEquipInit, which also fills the slots.
    if (btPosition === BagType.EQUIP) return;
    if (btPosition === BagType.BACKPACK) this.fillBag(arItems);
    else if (btPosition === BagType.VAULT) this.fill(this.data.vault, arItems);
    else if (btPosition === BagType.TREASURE) this.fill(this.data.treasure, arItems);
    renderCommand(UINotice.PROPS_INIT_BACK, body);
  }

  /**
   * The vault's size is stored without a command; only a change of the bag is announced.
   */
  handleBagSlotsChange({ btBagType, btMaxSlots, nYBSlots, nCanMaxSlots }: BagSlots): void {
    if (btBagType === vaultCells) this.data.vault.sv(BagVK.MAX_GRID, btMaxSlots);
    if (btBagType !== bagCells) return;
    this.data.bag.sv(BagVK.MAX_GRID, btMaxSlots);
    this.data.bag.sv(BagVK.YB_GRID, nYBSlots);
    this.data.bag.sv(BagVK.CAN_MAX_GRID, nCanMaxSlots);
    renderCommand(UINotice.BAG_SLOTS_CHANGE);
  }

  /** An item that was added or changed; one of which nothing is left has gone. */
  handleItemUpdate(body: ItemUpdate): void {
    const { btPosition, item } = body;
    if (!item) return;
    const held = btPosition === BagType.BACKPACK && this.data.bag.items.has(item.i64Id!);
    if (held && item.dwCount! <= 0) {
      // Going through the deletion keeps the references, the used cells and the hotbar in step.
      this.handleItemDel({ btPosition, i64Id: item.i64Id! });
      return;
    }
    // An item that the tables lack still takes up a cell, so it is counted though it cannot be
    // stored. The screens are told in both cases.
    if (prepare(item)) this.takeItem(body, item);
    else this.countUnknown(btPosition, item);
    renderCommand(UINotice.PROPS_ADD_BACK, body);
  }

  handleItemDel({ btPosition, i64Id }: netData.stCretDeleteItem): void {
    const container = this.containerOf(btPosition);
    // Null for an unknown place and for an id that is not held, and also for an item that the
    // tables lack, though its cell is freed.
    const item = container && remove(container, i64Id);
    const inBag = btPosition === BagType.BACKPACK;
    if (item && inBag) {
      this.data.bag.delRef(item);
      // Sent after the removal, so that the stack that has gone is no longer in the bag.
      this.updateUIQuickBarCount(item.dwBaseId);
    } else if (item && btPosition === BagType.EQUIP) {
      this.delEquipByIndex(this.data.mainRole, item);
    }
    // Only a known item of the bag gives its base id, all else gives -1. An item removed from the
    // vault or the treasure is not passed on.
    renderCommand(UINotice.PROPS_DELETE_BACK, {
      dwPos: btPosition,
      i64Id,
      dwBaseId: item && inBag ? item.dwBaseId : -1,
      item: inBag || btPosition === BagType.EQUIP ? item : null,
    });
  }

  /** The used item cools down, and with it all of its kind that do not yet. */
  handleItemUseBack({ btErrorCode, i64id }: netData.stCretUseItemRet): void {
    const used = this.data.bag.items.get(i64id);
    // The table gives seconds and the clock runs in milliseconds, so a cd of 30 becomes 30000. A
    // missing cd becomes 0 and ends the method below.
    const length = (used?.templateInfo?.cd ?? 0) * 1000;
    if (btErrorCode !== 0 || !used || !(length > 0)) return;
    // Items that are cooling already keep their own times; the used one starts afresh in any case.
    const alike = [...this.data.bag.items.values()].filter(
      (item) => item !== used && item.dwBaseId === used.dwBaseId && !isCooling(item),
    );
    const cooling = [used, ...alike];
    for (const item of cooling)
      Object.assign(item, { dwRestCDTime: length, lastCDTime: clock.now });
    const shown = { dwBaseId: used.dwBaseId, dwCD: length, bUsing: true };
    renderCommand(UINotice.SHOW_COOL_DOWN, { arr: [shown], type: 1 });
    renderCommand(
      UINotice.UI_BAG_ITEMS_CD,
      cooling.map((item) => ({ i64Id: item.i64Id, dwCD: length })),
    );
  }

  useItemRequest(item: ItemRecord | null): void {
    if (item) sendRequest(ItemNotice.REQ_ITEM_USE, { i64id: item.i64Id!, dwCretTmpId: 0 });
  }

  handleEquipInit({ items }: { items: ItemRecord[] | null }): void {
    const role = this.data.mainRole;
    // Null leaves the equipment as it is, whereas an empty list takes everything off.
    if (items) {
      // The old slots must be emptied before the new ones are filled. If item 10 gives way to item
      // 11 in slot 3, the other order would put 11 in and then clear the slot because 10 is gone.
      this.fill(role.equipment, items, role);
      for (const item of items) this.addEquipByIndex(role, item);
    }
    renderCommand(UINotice.UI_INIT_EQUIPMENT);
  }

  handleItemSave2Vault({ dwErrorCode, i64Id }: { dwErrorCode: number; i64Id: netData.Id }): void {
    // Changes the bag only. After an error, or for an id that is not held as a known item, no
    // command is sent.
    const item = dwErrorCode === 0 ? this.dropFromBag(i64Id) : null;
    if (!item) return;
    renderCommand(UINotice.BAG_DELETE_ICON, { dwBaseId: item.dwBaseId, item });
    this.updateUIQuickBarCount(item.dwBaseId);
  }

  handleItemGetFromVault({ dwErrorCode, i64Id }: { dwErrorCode: number; i64Id: netData.Id }): void {
    const item = dwErrorCode === 0 ? remove(this.data.vault, i64Id) : null;
    if (!item) return;
    // The page comes from the removed record, because the answer names only the id.
    const dwPage = item.Location!.btTableID;
    renderCommand(ItemNotice.ITEM_GET_FROM_VAULT, { dwPage, i64Id, dwBaseId: item.dwBaseId });
  }

  handleItemsMelt({ items }: { items: netData.Id[] }): void {
    for (const i64Id of items) {
      const item = this.dropFromBag(i64Id);
      // One id that the bag does not hold must not stop the rest of the list.
      if (!item) continue;
      const dwBaseId = item.dwBaseId;
      this.updateUIQuickBarCount(dwBaseId);
      renderCommand(UINotice.PROPS_DELETE_BACK, { dwPos: BagType.BACKPACK, i64Id, dwBaseId, item });
    }
  }

  handleItemDrop(body: { item: DropItem }): void {
    const { item } = body;
    this.data.dropItems[item.dwItemTmpId] = item;
    item.dropTime = clock.now;
    QueryTools.readItemTemplate(item);
    // What a player dropped carries a full item record inside, which needs its own table row
    // besides that of the drop.
    if (item.bDropByPlayer) QueryTools.readItemTemplate(item.itemInsInfo!);
    item.dwCreateTime = clock.now;
    avatarCommand(BRYAvatarNotice.AVATAR_DROP_ITEM, body);
  }

  handleItemPickBack(body: { btErrorCode: number; dwItemTmpId: number; dwTmpId: number }): void {
    const { btErrorCode, dwItemTmpId: id, dwTmpId } = body;
    if (btErrorCode !== 0) return;
    // Must come before the record is deleted and the avatar side is told to remove the drop: the
    // icon is read from the record and the starting point from the scene.
    this.flyToBag(this.data.dropItems[id]);
    delete this.data.dropItems[id];
    playSound(EventSoundRes.PICK_UP_ITEM);
    const cretType = CretType.DROPITEMS;
    avatarCommand(BRYAvatarNotice.AVATAR_REMOVE_MUDULE, { id, cretType, dwTmpId });
  }

  /** Drops what the new list lacks; a role also takes it off. */
  checkExist(newItems: readonly ItemRecord[], oldItems: OwnedItems, role?: Role | null): void {
    // Records whose ids stay are left in place here, even if the new list has newer ones. fillBag
    // relies on this to read their cool-downs before it replaces them.
    const kept = new Set(newItems.map((item) => item.i64Id));
    for (const [id, item] of oldItems) {
      if (kept.has(id)) continue;
      oldItems.delete(id);
      if (role) this.delEquipByIndex(role, item);
    }
  }

  addEquipByIndex(role: Role, item: ItemRecord): void {
    role.equipment.indexItems[item.Location!.btIndex] = item;
  }

  /**
   * Empties the slot whatever lies in it now, so it has to run before another item is put there.
   */
  delEquipByIndex(role: Role, item: ItemRecord): void {
    delete role.equipment.indexItems[item.Location!.btIndex];
  }

  updateUIQuickBarCount(_dwBaseId: number): void {
    renderCommand(UINotice.UPDATE_HOTBAR_ITEM_COUNT, []);
  }

  private flyToBag(drop: DropItem | undefined): void {
    const shown = drop && ModelRoot.scene?.getDropItem(drop.dwItemTmpId);
    if (!shown) return;
    const icon = `${drop.baseInfo!.icon}.png`;
    renderCommand('itemFliesToBag', { icon, from: shown.toStage(0, 0) });
  }

  /**
   * Gives null for a place that has no container here; callers must check.
   */
  private containerOf(position: number): Container | Bag | null {
    switch (position) {
      case BagType.EQUIP:
        return this.data.mainRole.equipment;
      case BagType.VAULT:
        return this.data.vault;
      case BagType.BACKPACK:
        return this.data.bag;
      case BagType.TREASURE:
        return this.data.treasure;
      default:
        return null;
    }
  }

  private fill(container: Container | Bag, items: ItemRecord[], role?: Role): void {
    for (const item of this.refill(container, items, role)) container.items.set(item.i64Id!, item);
  }

  /** Drops what the list lacks, counts its cells and gives the items that the tables know. */
  private refill(container: Container | Bag, items: ItemRecord[], role?: Role): ItemRecord[] {
    // Counts the whole list. Of 20 items with 2 missing from the tables, 20 cells are used, 18
    // records are stored and 2 ids go to unknown.
    (container as Container).sv(BagVK.USED_GRID, items.length);
    this.checkExist(items, container.items, role);
    // This filter also stamps the items and looks up their rows, so it must run before the next
    // one, which goes by baseInfo.
    const known = items.filter(prepare);
    const unknown = items.filter((item) => !item.baseInfo);
    container.unknown = new Set(unknown.map((item) => item.i64Id!));
    return known;
  }

  private countUnknown(position: number, { i64Id, dwCount }: ItemRecord): void {
    // Unknown equipment is not counted, as worn items do not fill cells that a player sees as
    // free.
    const container = position === BagType.EQUIP ? null : this.containerOf(position);
    if (!container) return;
    // Removing first keeps a repeated message from counting twice: 20 used cells become 21 with
    // the first, then 20 and 21 again with the second. A count of 0 ends after the removal.
    remove(container, i64Id!);
    if (dwCount! <= 0) return;
    container.unknown.add(i64Id!);
    countCells(container, 1);
  }

  /** Items that the bag holds already keep their cool-downs. */
  private fillBag(items: ItemRecord[]): void {
    const bag = this.data.bag;
    // The references are built anew from the list, so the old ones must go first or they would add
    // up.
    bag.resetItemRef();
    for (const item of this.refill(bag, items)) {
      // Reads the old record, which the next line overwrites.
      takeCoolDown(item, bag.items.get(item.i64Id!));
      bag.items.set(item.i64Id!, item);
      bag.updateRef(item, true);
    }
  }

  private takeItem(body: ItemUpdate, item: ItemRecord): void {
    switch (body.btPosition) {
      case BagType.EQUIP:
        this.wear(item);
        break;
      case BagType.VAULT:
        store(this.data.vault, item);
        break;
      case BagType.BACKPACK:
        this.updateBag(body, item);
        break;
      case BagType.TREASURE:
        store(this.data.treasure, item);
        break;
    }
  }

  private wear(item: ItemRecord): void {
    // The item's class picks the role, which need not be the main one. Without a required class,
    // or without a role of that class, nothing is worn.
    const role = this.data.classes[item.equipInfo?.reqClass ?? -1];
    if (!role) return;
    store(role.equipment, item);
    this.addEquipByIndex(role, item);
  }

  private updateBag(body: ItemUpdate, item: ItemRecord): void {
    const bag = this.data.bag;
    const held = bag.items.get(item.i64Id!);
    if (!held) {
      // A new stack shares the cool-down of one of its kind. The search comes before the storing,
      // so that it cannot find the new item itself.
      const alike = [...bag.items.values()].find((one) => one.dwBaseId === item.dwBaseId);
      takeCoolDown(item, alike);
      store(bag, item);
      bag.updateRef(item, true);
    } else {
      // handleItemUpdate sends this same body to the screens, which thereby get the replaced
      // record too.
      body.oldItem = held;
      takeCoolDown(item, held);
      bag.items.set(item.i64Id!, item);
      bag.updateRef(item, false);
    }
    this.updateUIQuickBarCount(item.dwBaseId);
  }

  /**
   * Takes the item out together with its reference; the caller still has to refresh the hotbar.
   */
  private dropFromBag(id: netData.Id): ItemRecord | null {
    const item = remove(this.data.bag, id);
    if (item) this.data.bag.delRef(item);
    return item;
  }
}

/** False for an item that the tables lack; it must not cost the others of its message. */
function prepare(item: ItemRecord): boolean {
  item.createTime = clock.now;
  return QueryTools.tryItemTemplate(item);
}

function store(container: Container | Bag, item: ItemRecord): void {
  // Looks before the set below, so that replacing an item does not count a second cell.
  if (!container.items.has(item.i64Id!)) countCells(container, 1);
  container.items.set(item.i64Id!, item);
}

function remove(container: Container | Bag, id: netData.Id): ItemRecord | null {
  const item = container.items.get(id) ?? null;
  // The id is in the records or among the unknown; either way one cell is freed, and none if it is
  // in neither.
  if (container.items.delete(id) || container.unknown.delete(id)) countCells(container, -1);
  return item;
}

function countCells(container: Container | Bag, change: number): void {
  (container as Container).sv(BagVK.USED_GRID, (container.usedGrid ?? 0) + change);
}

/**
 * Without a source the item is ready at once: a rest of 0 counted from now does not pass
 * isCooling.
 */
function takeCoolDown(item: ItemRecord, from: ItemRecord | undefined): void {
  item.lastCDTime = from?.lastCDTime ?? clock.now;
  item.dwRestCDTime = from?.dwRestCDTime ?? 0;
}

/**
 * With a start at 10000 and a rest of 30000, the item is cooling at 39999 and ready at 40000.
 */
function isCooling({ lastCDTime = 0, dwRestCDTime = 0 }: ItemRecord): boolean {
  return clock.now - lastCDTime < dwRestCDTime;
}
