/** Task kinds of the task window, one tab each. */
export class TaskType {
  static readonly DAILY_TASK = 1;
  static readonly WEEK = 2;
  static readonly ACHIEVEMENT = 3;
}
