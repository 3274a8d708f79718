import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Framework } from '#src/vemo/framework/Framework';
import { noticeValues } from './noticeValues';

type Notice = netData.stChatNotice;

/** Stands for a value: its kind, and which one of the record's. */
const place = /\[(\d+)\|(\d+)\]/g;

/** The words of a link, which can hold places, and its action. */
const link = /^((?:\[\d+\|\d+\]|[^|])*)\|([^|]*)/;

/** Tells that somebody has reached a VIP level. */
const vipNotice = 0;

/** The texts of announcements: the words of a row with values from the server. */
export class NoticeDef {
  /** Markup; empty when a value cannot be told. */
  static getFmtedMsg(notice: Notice): string {
    const row = TplTable.getTbl(TplType.NOTICE).getTplInfo(notice.nID);
    if (!row) return '';
    // The number of the level brings the word with it.
    const words = notice.nID === vipNotice ? row.content.replace('VIP', '') : row.content;
    const untold = [...words.matchAll(place)].find(
      ([, kind, at]) => textOf(notice, kind, at) === null,
    );
    if (untold) tellUntold(notice, untold);
    return untold ? '' : withLink(words, notice);
  }
}

/** A row has at most one link: "{words|action}". */
function withLink(words: string, notice: Notice): string {
  const open = words.indexOf('{');
  const end = words.lastIndexOf('}');
  const marked = open < 0 ? null : link.exec(words.slice(open + 1, end));
  if (!marked) return fill(words, notice);
  const [, label = '', action] = marked;
  const target = `${action}?${JSON.stringify(notice)}`;
  const linked = RTTool.linkMarkup(fill(label, notice), target);
  return fill(words.slice(0, open), notice) + linked + fill(words.slice(end + 1), notice);
}

/** Puts the values in their places. Nothing in a value is read as a place or a link. */
function fill(words: string, notice: Notice): string {
  return words.replace(place, (_, kind, at) => textOf(notice, kind, at) ?? '');
}

/** Null for a value that a row must explain and none does; unknown kinds are empty. */
function textOf(notice: Notice, kind = '', at = ''): string | null {
  const text = noticeValues[kind];
  return text ? text(notice, Number(at)) : '';
}

function tellUntold({ nID, nParam }: Notice, [, kind, at]: RegExpExecArray): void {
  if (!Framework.getInstance().isDebug) return;
  SendMsgTools.message(`错误的公告id${nID},解析${kind}时出错`);
  SendMsgTools.message(`id -> ${nParam[Number(at)]}`);
}
