import type { RichLabel } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { GameAction } from '../Others/GameAction';
import { lastPlainVip } from '../vip/shared/vipLevels';
import type { ChatLine } from './ChatLine';
import { ChatType } from './ChatType';
import { ShareDef } from './ShareDef';
import { type SharedHero, SharedHeroes } from './SharedHeroes';

const iconSize = 20;

/** A link in the words of tables: "{~label|action|value~}". */
const linkMark = /\{~(.*?)~\}/gs;

/** A line with its channel and its speaker in one text, and the texts of lines for all cells. */
export class ChatItem extends Cell<ChatLine, { htmlMsg?: RichLabel; htmlMsgMini?: RichLabel }> {
  private static readonly heroes = new SharedHeroes();

  /** What the lines say, made once for each. */
  private static readonly texts = new WeakMap<ChatLine, string>();

  /** The markup of what the line says. */
  static getFmtedMsg(line: ChatLine): string {
    const text = ChatItem.texts.get(line) ?? textOf(line, ChatItem.heroes);
    ChatItem.texts.set(line, text);
    return text;
  }

  static getFmtedTitle({ btChatType }: ChatLine): string {
    let color = HTMLColor.CHAT_CHANNEL_WORLD as string;
    if (ChatType.isSystem(btChatType)) color = HTMLColor.CHAT_CHANNEL_SYS;
    else if (btChatType === ChatType.GUILD) color = HTMLColor.CHAT_CHANNEL_GUILD;
    return RTTool.cStr(ChatType.getTitleByType(btChatType), color);
  }

  /** The speaker with the badge of the VIP level; none where the game itself speaks. */
  static getFmtedTalker(line: ChatLine, appendChar = '', fontsize = iconSize): string {
    const { szName, btChatType, btVipLv } = line;
    if (!szName || ChatType.isSystem(btChatType)) return '';
    const own = szName === LoginInfo.loginRole;
    const color = own ? HTMLColor.CHAT_SELF_NAME : HTMLColor.NORMAL_BLUE;
    const name = RTTool.cStr(szName + appendChar, color);
    return btVipLv > 0 ? vipIcon(btVipLv, fontsize) + name : name;
  }

  static getFormatedChatMsg(line: ChatLine): string {
    return (
      ChatItem.getFmtedTitle(line) +
      ChatItem.getFmtedTalker(line, '：') +
      ChatItem.getFmtedMsg(line)
    );
  }

  /** Runs the action of a link: its number, with a value behind "?". */
  static linkClick(target: string): void {
    const [action = '', value] = target.split('?');
    GameAction.doAction(Number.parseInt(action, 10), value === undefined ? undefined : { value });
  }

  /** The hero that a line shares, by the number in its link. */
  static displayByChatMsg(number: number): SharedHero | undefined {
    return ChatItem.heroes.get(number);
  }

  override built(): void {
    super.built();
    this.label.on('link', null, ChatItem.linkClick);
  }

  protected override showRecord(line: ChatLine): void {
    const { label } = this;
    const large = label === this.controls.htmlMsg;
    label.style = { fontSize: large ? 20 : 16, color: textColor.white };
    label.innerHTML = ChatItem.getFormatedChatMsg(line);
    if (large) this.height = 2 * label.height;
  }

  private get label(): RichLabel {
    return (this.controls.htmlMsg ?? this.controls.htmlMsgMini)!;
  }
}

function textOf(line: ChatLine, heroes: SharedHeroes): string {
  const { sharecardinfo, szChatMsg, plain } = line;
  if (sharecardinfo) return heroes.textOf(sharecardinfo);
  const share = ShareDef.getMsg(line);
  if (share !== null) return share;
  if (plain) return RTTool.cStr(szChatMsg, HTMLColor.WORD_BROWN);
  // What the client has written with `RTTool` is finished; the rest are words of tables.
  return szChatMsg.includes('<') ? szChatMsg : StrTools.formatHTML(withLinks(szChatMsg));
}

function withLinks(text: string): string {
  return text.replace(linkMark, (mark, content: string) => {
    const [label = '', action, ...values] = content.split('|');
    return action === undefined ? mark : RTTool.linkStr(label, `${action}?${values.join('|')}`);
  });
}

function vipIcon(level: number, fontsize: number): string {
  const url = ResLoader.getFullResUrl(
    'uiACBase',
    level > lastPlainVip ? 'iconsvip.png' : 'iconvip.png',
  );
  const size = fontsize / iconSize;
  if (size === 1) return RTTool.img(url, { translate: '0 -2' });
  return RTTool.img(url, { translate: '0 1', scale: `${size} ${size}` });
}
