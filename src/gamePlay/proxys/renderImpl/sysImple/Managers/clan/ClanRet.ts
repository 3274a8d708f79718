/** Results of requests that screens of the clans wait for; the others are only told. */
export class ClanRet {
  static readonly FOUNDED = 18;
  static readonly NOTICE_CHANGED = 23;
  static readonly JOB_CHANGED = 51;
  static readonly NO_ATTEMPTS = 52;
  static readonly ADVERTISED = 72;
  static readonly SKILL_RISEN = 83;
}
