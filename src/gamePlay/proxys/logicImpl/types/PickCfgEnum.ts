const firstGrade = 12;
const gradeCount = 12;

/** Bits of the automatic pick-up setting. */
export class PickCfgEnum {
  /** One bit for each grade of equipment, the lowest first. */
  static readonly EQUIP_GRADES = Array.from(
    { length: gradeCount },
    (_, grade) => 1 << (firstGrade + grade),
  );
}
