import { looseEquals } from '#engine';
import type { ChatLine } from './ChatLine';
import { ChatType } from './ChatType';

/** Lines that a channel keeps. */
const mostLines = 100;

/** The channels whose unread lines are counted. */
const counted: readonly number[] = [ChatType.CITY, ChatType.GUILD, ChatType.WORLD, ChatType.CS];

/** Announcements stand among the lines of the system. */
const kept: { readonly [type: number]: number | undefined } = {
  [ChatType.NOTICE]: ChatType.SYS_BOX,
  [ChatType.SYS_BOX_2]: ChatType.SYS_BOX,
};

/** What was said on each channel, and what of it the player has not read. */
export class ChatChannels {
  private readonly lines: { readonly [type: number]: ChatLine[] | undefined } = {
    [ChatType.SYS_BOX]: [],
    [ChatType.WORLD]: [],
    [ChatType.CITY]: [],
    [ChatType.PRIVATE]: [],
    [ChatType.GUILD]: [],
    [ChatType.CS]: [],
  };

  private readonly unread = new Map<number, number>(counted.map((type) => [type, 0]));

  /** The channel on which a line of that type is shown. */
  static channelOf(type: number): number {
    return kept[type] ?? type;
  }

  /** All that is unread, without private lines. */
  get unreadSum(): number {
    return [...this.unread.values()].reduce((sum, count) => sum + count, 0);
  }

  /** The kept lines, oldest first. */
  linesOf(type: number): readonly ChatLine[] {
    return this.lines[type] ?? [];
  }

  /** Keeps a line; those of other types than the channels' are dropped. */
  add(line: ChatLine): void {
    const lines = this.lines[ChatChannels.channelOf(line.btChatType)];
    lines?.push(line);
    if (lines && lines.length > mostLines) lines.shift();
  }

  /** Whether the same was said by the same player at the same time. */
  has(line: ChatLine): boolean {
    return this.linesOf(ChatChannels.channelOf(line.btChatType)).some(
      (known) =>
        known.dwSendTime === line.dwSendTime &&
        known.szChatMsg === line.szChatMsg &&
        looseEquals(known.dwSrcOnlyId, line.dwSrcOnlyId) &&
        looseEquals(known.dwDestOnlyId, line.dwDestOnlyId),
    );
  }

  unreadOf(type: number): number {
    return this.unread.get(type) ?? 0;
  }

  countUnread(type: number): void {
    const count = this.unread.get(type);
    if (count !== undefined) this.unread.set(type, count + 1);
  }

  read(type: number): void {
    if (this.unread.has(type)) this.unread.set(type, 0);
  }
}
