import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';

type Item = Pick<ItemRecord, 'baseInfo' | 'equipInfo'>;

/** Kinds of items, as their rows tell them. */
export class ItemType {
  static readonly EQUIP = 1;
  static readonly CARD = 7;
  static readonly RANDOM_BOX = 14;
  static readonly SELECT_BOX = 15;
  static readonly GOLD_TICKET = 17;
  static readonly CARD_FRAGMENT = 19;
  static readonly RUNE = 20;
  static readonly CARD_SOUL = 22;
  static readonly GEM = 23;

  static readonly SUB_JEWEL = 2;

  /** The kinds that are no props. */
  static readonly _unDefProp: readonly number[] = [1, 9, 11, 19, 22];

  /** The kinds in the bag's special tab. */
  static readonly SP_TYPE: readonly number[] = [22];

  static isProp(item: Item): boolean {
    return !ItemType._unDefProp.includes(typeOf(item));
  }

  /** With a filter n only the equipment of slot n - 1. */
  static isEquip(item: Item, filter = 0): boolean {
    if (typeOf(item) !== ItemType.EQUIP) return false;
    return filter === 0 || item.equipInfo?.index === filter - 1;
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

  static inSPTab(item: Item): boolean {
    return ItemType.SP_TYPE.includes(typeOf(item));
  }
}

function typeOf({ baseInfo }: Item): number {
  return baseInfo!.type;
}
