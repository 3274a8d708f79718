/** Message codes of the clan skills. */
export class ClanSkillCmd {
  static readonly REQ_UP = '6.114';
  static readonly MSG_INFO = '6.113';
}
