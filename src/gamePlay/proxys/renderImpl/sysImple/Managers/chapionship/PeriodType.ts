const periods = ['选拔赛', '32强赛', '4强赛'];
const steps = ['准备阶段', '竞猜阶段', '战斗阶段'];

/** The periods of a championship, and the steps of their rounds. */
export class PeriodType {
  static readonly TRIAL = 0;
  static readonly TOP_32 = 1;
  static readonly TOP_4 = 2;

  static readonly PREPARE = 0;
  static readonly BET = 1;
  static readonly FIGHT = 2;

  static getRacePeriod(period: number): string {
    return periods[period] ?? '';
  }

  static getSubPeriod(step: number): string {
    return steps[step] ?? '';
  }

  /** "32强赛第2轮"; rounds count from 0. */
  static getRound(period: number, round: number): string {
    return `${PeriodType.getRacePeriod(period)}第${round + 1}轮`;
  }
}
