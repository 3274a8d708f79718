import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

/** The notice as it was written: on its way five characters are escaped. */
export function noticeText(notice: string | undefined): string {
  return StrTools.replaceEscape2(notice);
}

/** The same for a rich label, with its lines; nothing in it is read as markup. */
export function noticeMarkup(notice: string | undefined, color: string): string {
  const lines = noticeText(notice).split(/\r?\n/);
  return lines.map((line) => (line ? RTTool.cStr(line, color) : '')).join('<br/>');
}
