/** Kinds of rows of the dreamland's task table (column "类型"). */
export class FRiftTaskType {
  static readonly QUESTION = 1;
  static readonly MYTH_EVENT = 2;
  static readonly BOX = 3;
  static readonly GAME = 4;
}
