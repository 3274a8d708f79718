import { RelationType } from './RelationType';

type Relation = netData.stRelationInfo;

/** The lists of the player's relations, as the server told them. */
export class Relations {
  private readonly lists = new Map<number, Relation[]>();

  /** Those in the game first, then the strongest. */
  of(type: number): Relation[] {
    const list = this.lists.get(type) ?? [];
    return list.sort((a, b) => Number(!!b.btState) - Number(!!a.btState) || b.dwLevel - a.dwLevel);
  }

  get(type: number, name: string): Relation | undefined {
    return this.lists.get(type)?.find(({ szName }) => szName === name);
  }

  set(type: number, list: Relation[]): void {
    this.lists.set(type, list);
  }

  /** Somebody of the same name is the same. */
  put(type: number, one: Relation): void {
    const list = this.lists.get(type) ?? [];
    const at = list.findIndex(({ szName }) => szName === one.szName);
    if (at < 0) list.push(one);
    else list[at] = one;
    this.lists.set(type, list);
  }

  drop(type: number, name: string): void {
    const list = this.lists.get(type) ?? [];
    const at = list.findIndex(({ szName }) => szName === name);
    if (at >= 0) list.splice(at, 1);
  }
}

/** The lists that the tabs show. */
export const tabTypes = [
  RelationType.FRIEND,
  RelationType.APPLICANT,
  RelationType.GIFT,
  RelationType.BLOCKED,
] as const;
