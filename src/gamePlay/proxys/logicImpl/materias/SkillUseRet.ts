/** Results of using a skill on the map. */
export class SkillUseRet {
  /**
   * Success is 0 and so falsy, while each reason for a refusal is truthy: compare with `SUC`
   * instead of testing the result for truth.
   */
  static readonly SUC = 0;
  static readonly NULL_SKILL = 1;
  static readonly OVER_REQED = 2;
  static readonly MOTION_NOT_FINISHED = 3;
  static readonly CD = 4;
  static readonly SILENT = 5;
  static readonly PARALYSIS = 6;
  static readonly BEAT_DOWN = 7;
  static readonly OUT_OF_DIS = 8;
  static readonly NULL_TARGET = 9;
  static readonly NOT_ALLOWED = 10;
  static readonly NO_TARGET_COORD = 11;
}
