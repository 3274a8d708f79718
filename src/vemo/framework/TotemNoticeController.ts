import type { TotemNotice } from './TotemNotice';

/** Knows which totems receive which notices, and keeps the notices that wait. */
export class TotemNoticeController {
  private readonly totemsByName = new Map<string, string[]>();
  private readonly namesByTotem = new Map<string, string[]>();
  private readonly queue: TotemNotice[] = [];

  get queueLen(): number {
    return this.queue.length;
  }

  hasListener(name: string, totem: string): boolean {
    return this.totemsByName.get(name)?.includes(totem) ?? false;
  }

  addServiceListener(name: string, totem: string): void {
    this.getNoticeListener(name).push(totem);
    this.getTotemListens(totem).push(name);
  }

  removeServiceListener(name: string, totem: string): void {
    remove(this.getNoticeListener(name), totem);
    remove(this.getTotemListens(totem), name);
  }

  /** The live list of the totems that receive a notice, in order of registration. */
  getNoticeListener(name: string): string[] {
    return listOf(this.totemsByName, name);
  }

  getTotemListens(totem: string): string[] {
    return listOf(this.namesByTotem, totem);
  }

  pushNotice(notice: TotemNotice): void {
    this.queue.push(notice);
  }

  /** Takes the oldest waiting notice. */
  nextQueue(): TotemNotice | null {
    return this.queue.shift() ?? null;
  }
}

function listOf(table: Map<string, string[]>, key: string): string[] {
  let list = table.get(key);
  if (!list) {
    list = [];
    table.set(key, list);
  }
  return list;
}

function remove(list: string[], text: string): void {
  const at = list.indexOf(text);
  if (at >= 0) list.splice(at, 1);
}
