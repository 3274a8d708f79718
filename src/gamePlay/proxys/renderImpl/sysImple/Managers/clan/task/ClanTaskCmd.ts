/** Message codes of the clan tasks. */
export class ClanTaskCmd {
  static readonly MSG_TASK_INFO = '6.116';
}
