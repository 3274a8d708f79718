import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

/** Players have the mark of their server before their names, the game itself has none. */
const serverMark = /^[a-z]+\d+\./i;

/** The player who has written a letter; empty when it is the game's. */
export function writerOf({ szSenderName }: { szSenderName: string }): string {
  return serverMark.test(szSenderName) ? StrTools.cutSrvSuffix(szSenderName) : '';
}
