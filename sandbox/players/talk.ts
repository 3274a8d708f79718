import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import { clans, onlineOf } from './clans';
import { personOf } from './people';
import { hears } from './relations';

export type Line = Draft<netData.stCretChat>;

const ofAll: readonly number[] = [ChatType.WORLD, ChatType.CITY, ChatType.CS];

/** A line as the others get it: who speaks is the server's to say. */
export function lineOf(speaker: Player, line: Line): Line {
  const { id, name, sex, level, vip, head, border, area } = personOf(speaker);
  return {
    ...line,
    szName: name,
    dwSrcOnlyId: id,
    btVipLv: vip,
    nLev: level,
    cretSex: sex,
    province: area,
    headId: head,
    headframeid: border,
    dwSendTime: seconds(),
  };
}

/** Who hears what the player says on a channel: his clan, or everybody; null where he cannot speak. */
export function hearersOf(speaker: Player, channel: number): readonly Player[] | null {
  const { server } = speaker;
  if (ofAll.includes(channel)) return server.online;
  const clan = channel === ChatType.GUILD ? clans.of(speaker) : null;
  return clan && onlineOf(server, clan);
}

/** Whoever has blocked the speaker hears nothing. */
export function tell(listeners: readonly Player[], speaker: Player, line: Line): void {
  const said = lineOf(speaker, line);
  for (const one of listeners) if (hears(one, speaker)) one.send('2.9', 'stCretChat', said);
}
