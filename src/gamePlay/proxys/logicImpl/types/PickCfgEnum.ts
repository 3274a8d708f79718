/**
 * Packs the setting into one number: bits 0 to 11 for kinds of items, 12 to 23 for equipment
 * grades, and 24 to 29 for the filter level and skills.
 */
const firstGrade = 12;
/**
 * The grades end at bit 23; a thirteenth would fall on `EQUIP_FILTER_LEVEL`, bit 24.
 */
const gradeCount = 12;

/** Bits of the automatic pick-up setting. */
export class PickCfgEnum {
  static readonly WHITE_EQUIP = 1;
  static readonly BLUE_EQUIP = 2;
  static readonly ORANGE_EQUIP = 4;
  static readonly GOLD_EQUIP = 8;
  static readonly GREEN_EQUIP = 16;
  static readonly POTION = 32;
  static readonly GOLD = 64;
  static readonly EQUIP_FILTER = 0;
  static readonly EQUIP_FILTER_GRADE = 0;
  static readonly OTHER_ITEM = 128;
  static readonly ITEMS = 256;
  static readonly EQUIPS = 512;
  static readonly MATERIAL = 1024;
  static readonly SKILL_BOOK = 2048;
  static readonly EQUIP_FILTER_LEVEL = 0x1000000;
  static readonly EIGHT_WINE = 0x10000000;
  static readonly SKILL_DUZHOU = 0x20000000;

  /** One bit for each grade of equipment, the lowest first. */
  static readonly EQUIP_GRADES = Array.from(
    { length: gradeCount },
    (_, grade) => 1 << (firstGrade + grade),
  );

  /**
   * Bits 25 to 27, just below `EIGHT_WINE`.
   */
  static readonly AUTO_SKILLS = [0x2000000, 0x4000000, 0x8000000];
}
