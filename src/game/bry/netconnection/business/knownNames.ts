import { plainName } from '#src/game/bry/render/sysTools/utils/plainText';

/** What the server calls those who are shown by another name, by that name. */
const originals = new Map<string, string>();

/** The names of players and clans: clean for every screen, and in requests as the server has them. */
export const knownNames = {
  read(name: string): string {
    const shown = plainName(name);
    if (shown === name) originals.delete(shown);
    else originals.set(shown, name);
    return shown;
  },

  write(name: string): string {
    return originals.get(name) ?? name;
  },
};
