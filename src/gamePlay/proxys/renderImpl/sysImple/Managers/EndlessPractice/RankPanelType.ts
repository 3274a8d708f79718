/** Tabs of the endless trial's reward panel. */
export class RankPanelType {
  static readonly SUPER = 0;
  static readonly RANK = 1;
  static readonly DAILY = 2;
}
