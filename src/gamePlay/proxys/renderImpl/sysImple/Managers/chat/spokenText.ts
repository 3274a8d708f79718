import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

/** A player's words as the server takes them: escaped, and of at most so many GBK bytes. */
export function spokenText(words: string, limit: number): string {
  let text = '';
  let length = 0;
  for (const char of words) {
    const escaped = StrTools.replaceEscape(char);
    length += StrTools.getCharLength(escaped);
    if (length > limit) break;
    text += escaped;
  }
  return text;
}
