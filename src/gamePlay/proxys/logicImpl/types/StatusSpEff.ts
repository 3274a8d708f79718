/** What a status does to its bearer beside its numbers. */
export class StatusSpEff {
  static readonly SHACKLED = 1;
  static readonly PARALYSIS = 3;
  static readonly SKILL_SILENT = 4;
  static readonly BEATEN_DOWN = 23;
}
