/*
 * Sorts items into kinds by comparing the type number in their row with the constants here. Most
 * checks take an item whose row is already filled in, while the gem and rune checks also take a
 * bag entry and look into the item that it holds. Props are told by exclusion, so a type without a
 * constant, such as 99, counts as one.
 */
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';

type Item = Pick<ItemRecord, 'baseInfo' | 'equipInfo'>;

/** An item, or an entry of the rune or gem bag, which holds one. */
type Held = Pick<ItemRecord, 'baseInfo'> & { data?: Pick<ItemRecord, 'baseInfo'> };

/** Kinds of items, as their rows tell them. */
export class ItemType {
  static readonly EQUIP = 1;
  static readonly DRUG = 2;
  static readonly EXP_POT = 3;
  static readonly WEALTH = 4;
  static readonly YB = 5;
  static readonly SPECIAL_BOX = 6;
  static readonly CARD = 7;
  static readonly GM = 8;
  static readonly COOKER = 9;
  static readonly COOKER_STUFF = 11;
  static readonly WING = 12;
  static readonly RANDOM_BOX = 14;
  static readonly SELECT_BOX = 15;
  static readonly WARBEAM = 16;
  static readonly GOLD_TICKET = 17;
  static readonly RECAST = 18;
  static readonly CARD_FRAGMENT = 19;
  static readonly RUNE = 20;
  static readonly RUNE_BASE = 21;
  static readonly CARD_SOUL = 22;
  static readonly GEM = 23;

  /**
   * A second numbering: 1 and 2 here are not `EQUIP` and `DRUG` above, so the two sets must not be
   * compared with each other.
   */
  static readonly SUB_NONE = 0;
  static readonly SUB_EQUIP = 1;
  static readonly SUB_JEWEL = 2;

  /** The kinds that are no props. */
  static readonly _unDefProp: readonly number[] = [
    ItemType.EQUIP,
    ItemType.COOKER,
    ItemType.COOKER_STUFF,
    ItemType.CARD_FRAGMENT,
    ItemType.CARD_SOUL,
  ];

  /** The kinds in the bag's special tab. */
  static readonly SP_TYPE: readonly number[] = [ItemType.CARD_SOUL];

  static isProp(item: Item): boolean {
    return !ItemType._unDefProp.includes(typeOf(item));
  }

  /** With a filter n only the equipment of slot n - 1. */
  static isEquip(item: Item, filter = 0): boolean {
    // The slot is looked at for equipment alone. Filter 4 lets index 3 through, and filter 0 lets
    // every slot through.
    if (typeOf(item) !== ItemType.EQUIP) return false;
    return filter === 0 || item.equipInfo?.index === filter - 1;
  }

  static isGem(item: Held): boolean {
    return heldType(item) === ItemType.GEM;
  }

  static isRune(item: Held): boolean {
    return heldType(item) === ItemType.RUNE;
  }

  static isCard(item: Item, _filter = -1): boolean {
    return typeOf(item) === ItemType.CARD;
  }

  static isCardFragment(item: Item): boolean {
    return typeOf(item) === ItemType.CARD_FRAGMENT;
  }

  static isGoldTicket(item: Item): boolean {
    return typeOf(item) === ItemType.GOLD_TICKET;
  }

  static isRecast(item: Item): boolean {
    return typeOf(item) === ItemType.RECAST;
  }

  static inSPTab(item: Item): boolean {
    return ItemType.SP_TYPE.includes(typeOf(item));
  }
}

/**
 * Needs an item whose rows were found; without `baseInfo` this throws.
 */
function typeOf({ baseInfo }: Item): number {
  return baseInfo!.type;
}

/**
 * The entry's own row goes first, and only without one is the row of the held item read. One of
 * the two must be there.
 */
function heldType(item: Held): number {
  return (item.baseInfo ?? item.data!.baseInfo!).type;
}
