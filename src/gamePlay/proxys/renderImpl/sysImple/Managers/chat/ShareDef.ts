import { looseEquals } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { ActionID } from '../Others/ActionID';
import type { ChatLine } from './ChatLine';
import { ChatSpecialType } from './ChatSpecialType';

const { cStr } = RTTool;
const { WORD_BROWN, WORD_GREEN, WORD_BLUE } = HTMLColor;

/** The texts of lines that share something. Such a line has the kind of its share for a text. */
export class ShareDef {
  /** Markup; none for a line that shares nothing known. */
  static getMsg(line: ChatLine): string | null {
    const { chatspecialtype, i64parm1, i32parm1, szChatMsg } = line;
    const shares = !looseEquals(i64parm1, 0) || i32parm1 !== 0;
    if (chatspecialtype === ChatSpecialType.RECORD_SHARE || !shares) return null;
    return texts.get(szChatMsg)?.(line) ?? null;
  }
}

/** Players write the kind: none but these has a text. */
const texts = new Map<string, (line: ChatLine) => string>([
  ['1', towerText],
  ['2', duelText],
  ['3', clanText],
]);

/** A floor of the tower that the speaker has cleared. */
function towerText({ szName, i64parm1, i32parm1 }: ChatLine): string {
  return RTTool.linkMarkup(
    cStr('试练塔通关录像分享[', WORD_BROWN) +
      cStr(szName, WORD_GREEN) +
      cStr('vs', WORD_BLUE) +
      cStr(`试练塔第${i32parm1}层]`, WORD_GREEN) +
      cStr('点击观看', WORD_BROWN),
    `${ActionID.TOWER_VIDEO}?${i64parm1}`,
  );
}

/** The line says neither who has won nor where the record is. */
function duelText({ szName, szTargetName }: ChatLine): string {
  return (
    cStr(szName, WORD_BLUE) +
    cStr('对', WORD_BROWN) +
    cStr(szTargetName, WORD_BLUE) +
    cStr('发起切磋', WORD_BROWN)
  );
}

/** A clan that looks for members: a tap applies to it. */
function clanText({ szTargetName, i64parm1, i32parm1 }: ChatLine): string {
  const clan = cStr(`${szTargetName}(${i32parm1}级)`, WORD_BLUE);
  const words = cStr('家族【', WORD_BROWN) + clan + cStr('】广招同道，', WORD_BROWN);
  return words + RTTool.linkStr('申请加入', `${ActionID.JOIN_CLAN}?${i64parm1}`);
}
