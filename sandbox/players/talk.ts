import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import { personOf } from './people';
import { hears } from './relations';

export type Line = Draft<netData.stCretChat>;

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

/** Whoever has blocked the speaker hears nothing. */
export function tell(listeners: readonly Player[], speaker: Player, line: Line): void {
  const said = lineOf(speaker, line);
  for (const one of listeners) if (hears(one, speaker)) one.send('2.9', 'stCretChat', said);
}
