import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import type { CBStageInfo } from './CBStageTpl';

type Summary = netData.stReturnClanBattleUI;

const day = 86_400;
const hour = 3600;

const date = (second: number) => TimerServer.formatByMiniSec('[yy].[momo].[dd]', second * 1000);

/** The largest unit of what is left of the season; empty outside of it. */
function restOf({ nSeasonBegin, nSeasonEnd }: Summary, now: number): string {
  if (now < nSeasonBegin || now >= nSeasonEnd) return '';
  const rest = nSeasonEnd - now;
  const format = rest >= day ? '[day]天' : rest >= hour ? '[h]小时' : '[m]分钟[s]秒';
  return TimerServer.formatByMiniSec(format, rest * 1000, true);
}

export function restText(summary: Summary, now: number): string {
  const rest = restOf(summary, now);
  return rest ? `距离赛季结算剩余${rest}` : '新赛季尚未开始';
}

/** What the war's screen says of the season; times are seconds of the server's clock. */
export function seasonTexts(summary: Summary, now: number) {
  const { nSeason, nSeasonBegin, nSeasonEnd, bOpen, szDstClanName } = summary;
  const isSeason = restOf(summary, now) !== '';
  const foe = isSeason && bOpen ? szDstClanName || '轮空' : '尚未匹配';
  return {
    season: isSeason ? `当前赛季：第${nSeason}赛季` : '当前赛季：新赛季暂未开始',
    foe: `本轮对手：${foe}`,
    time: `赛季时间：${date(nSeasonBegin)}-${date(nSeasonEnd)}(${restText(summary, now)})`,
  };
}

export function winRate({ nNum, nWin }: Summary): string {
  return nNum === 0 ? '暂无' : `${((100 * nWin) / nNum).toFixed(1)}%`;
}

export function streakText({ nWins }: Summary): string {
  return nWins >= 2 ? `连胜${nWins}场` : '无';
}

/** The stage that so many points give; the first one where no stage has them. */
export function stageOf(stages: readonly CBStageInfo[], points: number): CBStageInfo | undefined {
  const found = stages.find(({ scoreSec: [from = 0, to = 0] }) => from <= points && points < to);
  return found ?? stages[0];
}
