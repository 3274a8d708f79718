import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';

/** More than the game's letters have; a player cannot fill the window with one. */
const longest = 60;

/** What a letter is about. */
export function titleOf({ szTitle }: { szTitle: string }): string {
  return plainText(szTitle, longest);
}
