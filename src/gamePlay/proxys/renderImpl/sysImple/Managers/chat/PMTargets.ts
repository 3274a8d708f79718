import { looseEquals } from '#engine';
import type { ChatLine } from './ChatLine';

/** Somebody with whom the player talks in private. */
export interface PMTarget {
  dwOnlyId: netData.Id;
  szName: string;
  dwLevel: number;
  nSex: number;
  headId: number;
  headframeid: number;
  /** Lines that the player has not read. */
  unread: number;
}

/** The partners of private talks, in the order in which they came. */
export class PMTargets {
  readonly list: PMTarget[] = [];

  constructor(private readonly isMe: (id: netData.Id) => boolean) {}

  get unread(): number {
    return this.list.reduce((sum, target) => sum + target.unread, 0);
  }

  find(id: netData.Id): PMTarget | undefined {
    return this.list.find((target) => looseEquals(target.dwOnlyId, id));
  }

  /** Somebody who is there already stays as he is. */
  add(target: PMTarget): void {
    if (this.find(target.dwOnlyId)) return;
    target.unread = 0;
    this.list.push(target);
  }

  remove(id: netData.Id): void {
    const target = this.find(id);
    if (target) this.list.splice(this.list.indexOf(target), 1);
  }

  /** Takes in who speaks and who is spoken to, and gives the partner of the line. */
  meet(line: ChatLine): PMTarget | undefined {
    const { dwSrcOnlyId, dwDestOnlyId, szName, szTargetName } = line;
    const { nLev: dwLevel, cretSex: nSex, headId, headframeid } = line;
    const said = { szName, dwLevel, nSex, headId, headframeid };
    const speaker = this.find(dwSrcOnlyId);
    if (this.isNew(dwSrcOnlyId)) {
      this.add({ dwOnlyId: dwSrcOnlyId, ...said, unread: 0 });
    } else if (this.isNew(dwDestOnlyId)) {
      // A line says nothing more about who hears it.
      const look = { dwLevel: 0, nSex: 0, headId: 0, headframeid: 0 };
      this.add({ dwOnlyId: dwDestOnlyId, szName: szTargetName, ...look, unread: 0 });
    } else if (speaker) {
      Object.assign(speaker, said);
    }
    const listener = this.find(dwDestOnlyId);
    if (listener && !speaker) listener.szName = szTargetName;
    return this.find(dwSrcOnlyId) ?? listener;
  }

  private isNew(id: netData.Id): boolean {
    return !looseEquals(id, 0) && !this.isMe(id) && !this.find(id);
  }
}
