import type { Label, Sprite } from '#engine';
import type { RDId } from './RDType';

interface RDInfo {
  /** Who keeps the dot up: managers, panels or texts, each once. */
  senders: unknown[];
  /** A count or a value for the dot's labels. */
  desc: string;
}

/**
 * The red dots of all screens. Features raise and lower a dot by its id; the images bound to the id
 * show while at least one of them holds it up.
 */
export class RDBinder {
  private static readonly _rdBindInfos = new Map<RDId, RDInfo>();
  private static readonly _rdImgs = new Map<RDId, Sprite[]>();
  private static readonly _descLabs = new Map<RDId, Label[]>();

  /** An empty text leaves the dot's text as it is. */
  static sendTip(sender: unknown, tipType: RDId, tip: boolean, desc: string | number = ''): void {
    const info = RDBinder.getTypeInfo(tipType);
    if (desc !== '') info.desc = String(desc);
    if (tip) addOnce(info.senders, sender);
    else remove(info.senders, sender);
    RDBinder.refreshRdState(tipType);
  }

  /** Shows the dot on an image from now on, and its text on a label. */
  static bindRD(rd: Sprite, tipType: RDId, descLab: Label | null = null): void {
    addOnce(RDBinder.getTypeRds(tipType), rd);
    if (descLab) addOnce(RDBinder.getTypeLabs(tipType), descLab);
    RDBinder.refreshRdState(tipType);
  }

  /** The image stays as it is: a cell releases its old dot before it is bound to the next one. */
  static releaseRD(rd: Sprite, tipType: RDId, descLab: Label | null = null): void {
    remove(RDBinder.getTypeRds(tipType), rd);
    if (descLab) remove(RDBinder.getTypeLabs(tipType), descLab);
  }

  /** Lowers the dot for everybody. */
  static clearTip(tipType: RDId): void {
    RDBinder._rdBindInfos.delete(tipType);
    RDBinder.refreshRdState(tipType);
  }

  static refreshRdState(tipType: RDId): void {
    const on = RDBinder.tipType(tipType);
    const { desc } = RDBinder.getTypeInfo(tipType);
    for (const image of RDBinder.getTypeRds(tipType)) image.visible = on;
    for (const label of RDBinder.getTypeLabs(tipType)) label.text = desc;
  }

  static hasSender(sender: unknown, tipType: RDId): boolean {
    return RDBinder.getTypeTargets(tipType).includes(sender);
  }

  /** Whether the dot is up. */
  static tipType(type: RDId): boolean {
    return RDBinder.getTypeTargets(type).length > 0;
  }

  static setTypeDesc(tipType: RDId, desc: string): void {
    RDBinder.getTypeInfo(tipType).desc = desc;
    RDBinder.refreshRdState(tipType);
  }

  static getTypeDesc(tipType: RDId): string {
    return RDBinder.getTypeInfo(tipType).desc;
  }

  static getTypeTargets(tipType: RDId): unknown[] {
    return RDBinder.getTypeInfo(tipType).senders;
  }

  static getTypeInfo(tipType: RDId): RDInfo {
    return entryOf(RDBinder._rdBindInfos, tipType, () => ({ senders: [], desc: '' }));
  }

  static getTypeRds(tipType: RDId): Sprite[] {
    return entryOf(RDBinder._rdImgs, tipType, () => []);
  }

  static getTypeLabs(tipType: RDId): Label[] {
    return entryOf(RDBinder._descLabs, tipType, () => []);
  }
}

function entryOf<T>(entries: Map<RDId, T>, id: RDId, make: () => T): T {
  const entry = entries.get(id) ?? make();
  entries.set(id, entry);
  return entry;
}

function addOnce<T>(list: T[], one: T): void {
  if (!list.includes(one)) list.push(one);
}

function remove<T>(list: T[], one: T): void {
  const at = list.indexOf(one);
  if (at >= 0) list.splice(at, 1);
}
