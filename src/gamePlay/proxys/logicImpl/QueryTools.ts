import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { CretTpl } from './materias/CretTpl';
import type { ItemRecord } from './materias/ItemRecord';
import type { SkillRecord, SkillRow } from './materias/SkillRecord';

/** Ids from here on are monsters, smaller ones heroes. */
export const firstMonster = 1_000_000;

/** Puts the rows of tables on the records that name them. */
export class QueryTools {
  /** Throws for an item that the tables do not know. */
  static readItemTemplate(item: ItemRecord): void {
    const id = item.dwBaseId;
    const row = TplTable.getTbl(TplType.ITEM).getTplInfo(id);
    if (!row) throw new Error(`物品表中找不到id:${id}的物品。`);
    item.baseInfo = row;
    item.templateInfo = row;
    if (ItemType.isEquip(item)) {
      item.equipInfo = TplTable.getTbl(TplType.EQUIP).getTplInfo(id) ?? undefined;
    } else if (ItemType.isCardFragment(item)) {
      item.fragTpl = TplTable.getTbl(TplType.FRAGMENT).getTplInfo(id) ?? undefined;
    }
  }

  /**
   * The same for items that the server names, which may be newer than the tables: an unknown one is
   * logged, and the answer is false.
   */
  static tryItemTemplate(item: ItemRecord): boolean {
    try {
      QueryTools.readItemTemplate(item);
      return true;
    } catch (error) {
      Logger.getMe().error((error as Error).message, 'QueryTools');
      return false;
    }
  }

  static readSkillTemplate(skill: SkillRecord): void {
    const table = TplTable.getTbl<{ [level: string]: SkillRow }>(TplType.SKILL);
    const row = table.getTplInfo(skill.dwBaseId)?.[skill.dwLevel];
    skill.templateInfo = row;
    skill.baseInfo = row;
  }

  /** The row of a hero or monster. */
  static getCretTpl(baseID: number | string): CretTpl | null {
    const table = Number(baseID) >= firstMonster ? TplType.MONSTER : TplType.CARD;
    return TplTable.getTbl(table).getTplInfo(baseID);
  }

  static getTpl<R extends object>(id: number | string, templateType: string): R | null {
    return TplTable.getTbl<R>(templateType).getTplInfo(id);
  }

  static getTplList<R extends object>(templateType: string): R[] {
    return TplTable.getTbl<R>(templateType).getTplUnits();
  }
}
