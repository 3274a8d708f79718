import { gbk } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { upperCase } from './upperCase';

type Value = string | number;

const shortWeek = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];
const longWeek = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

const ranks: readonly [number, string][] = [
  [100_000_000, '亿'],
  [10_000, '万'],
  [1000, '千'],
  [100, '百'],
  [10, '十'],
  [1, ''],
];

const escapes: readonly [char: string, entity: string][] = [
  ['>', '&gt;'],
  ['<', '&lt;'],
  ["'", '&apos;'],
  ['"', '&quot;'],
];

/** Text operations that all screens share. */
export class StrTools {
  static readonly UintChineseDic = [
    '零',
    '一',
    '二',
    '三',
    '四',
    '五',
    '六',
    '七',
    '八',
    '九',
    '十',
    '十一',
    '十二',
    '十三',
  ];

  static readonly _numChars = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];

  static readonly _romanNum = [undefined, 'Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ', 'Ⅵ', 'Ⅶ', 'Ⅷ', 'Ⅸ', 'Ⅹ'];

  /** Lets a text float up. `SendMsgTools`, which stands above the tables, enters its own. */
  static tell: (text: string) => void = () => {};

  /** Language of the localised texts. */
  static get Lang(): string {
    return String(globalThis.gameArgs?.lang || 'zh-cn');
  }

  static getVIPStr(vipLev: number): string {
    return vipLev > 10 ? `SVIP${vipLev - 10}` : `VIP${vipLev}`;
  }

  /** A player's name without the server that stands before its first point. */
  static cutSrvSuffix(name: string): string {
    return name.slice(name.indexOf('.') + 1);
  }

  static getMonLevStr(monTpl: { paragLev?: number; level: number }, _preFix = false): string {
    return monTpl.paragLev ? `${monTpl.paragLev}转` : `${monTpl.level}级`;
  }

  static getCurrencyStr(num: number): string {
    if (num >= 100_000_000) return `${Math.floor(num / 10_000_000) / 10}亿`;
    if (num >= 100_000) return `${Math.floor(num / 10_000)}万`;
    return String(num);
  }

  /** What something costs, never as less than it is: 125,000 gives 12.5万. */
  static getCostStr(num: number): string {
    if (num > 99_999_000) return `${Math.ceil(num / 1_000_000) / 100}亿`;
    if (num >= 100_000) return `${Math.ceil(num / 1000) / 10}万`;
    return String(num);
  }

  /** A number as it is, such as a combat power; from a million on the short form. */
  static getShortStr(num: number | string | undefined): string {
    const whole = Math.round(Number(num ?? 0));
    return whole < 1_000_000 ? String(whole) : StrTools.getCurrencyStr(whole);
  }

  static uint2Chinese(num: number): string {
    return StrTools.UintChineseDic[num] ?? '很大的数字';
  }

  static num2Char(num: number): string {
    if (num < 0) return '';
    let text = '';
    let rest = num;
    let lastRank = 0;
    for (const [rank, unit] of ranks) {
      const above = Math.floor(rest / rank);
      if (above === 0) continue;
      if (text && rest < lastRank / 10) text += '零';
      const plainTen = rank === 10 && above === 1 && !text;
      const digits = StrTools._numChars[above] ?? StrTools.num2Char(above);
      text += plainTen ? unit : digits + unit;
      rest %= rank;
      lastRank = rank;
    }
    return text || StrTools._numChars[0]!;
  }

  static toRomanNum(num: number): string | undefined {
    return StrTools._romanNum[num];
  }

  /** Day 0 is Sunday; type 1 gives the long word. */
  static day2words(day: number, type = 0): string {
    return [shortWeek, longWeek][type]?.[day] ?? '';
  }

  /** Turns the markup of table texts into that of the rich-text label. */
  static formatHTML(
    str: string,
    defaultColor: string = HTMLColor.WORD_BROWN,
    defaultSize = 22,
  ): string {
    let html = '';
    let rest = str.replaceAll('{br}', '/n');
    while (rest) {
      const open = rest.indexOf('{');
      const end = open === 0 ? rest.indexOf('}') + 1 : open < 0 ? rest.length : open;
      if (end === 0) break;
      html += StrTools.formatHTMLParse(rest.slice(0, end), defaultColor, defaultSize);
      rest = rest.slice(end);
    }
    return html;
  }

  /** Turns one run of the markup, with or without its braces. */
  static formatHTMLParse(str: string, defaultColor = '#704b3d', defaultSize = 22): string {
    const [afterColor, color] = takeAttribute(str.replace('{', '').replace('}', ''), 'c:');
    const [rest, size] = takeAttribute(afterColor, 's:');
    if (rest.includes('i:')) return `<img src='${rest.replace('i:', '')}'></img>`;
    const style = `color:${color ? `#${color}` : defaultColor};font-size:${size ?? defaultSize}px`;
    return rest
      .split('/n')
      .map((line) => (line ? `<span style='${style}'>${line}</span>` : ''))
      .join('<br/>');
  }

  static getHtmlStr(str: string, color: string = HTMLColor.NORMAL_WHITE, size = 20): string {
    const style = `color:${color};font-size:${size}px;stroke:0;strokeColor:#000000`;
    return `<span style='${style}'>${str}</span>`;
  }

  static replaceEscape(content: string | null | undefined): string {
    let text = (content ?? '').replaceAll('&', '&amp;');
    for (const [char, entity] of escapes) text = text.replaceAll(char, entity);
    return text;
  }

  static replaceEscape2(content: string | null | undefined): string {
    let text = content ?? '';
    for (const [char, entity] of escapes) text = text.replaceAll(entity, char);
    return text.replaceAll('&amp;', '&');
  }

  /** Number of bytes in GBK, as the server's fixed-length fields count. */
  static getCharLength(str: string): number {
    return gbk.length(str);
  }

  static getTrumChar(char: string, trumLen: number): string {
    return gbk.cut(char, trumLen);
  }

  /** Cuts a text so that it takes at most `maxLen` GBK bytes together with the tail. */
  static shortStrgb(inStr: string, maxLen: number, tailStr = ''): string {
    if (gbk.length(inStr) <= maxLen) return inStr;
    return gbk.cut(inStr, maxLen - gbk.length(tailStr)) + tailStr;
  }

  static shortStr(inStr: string, maxLen: number, tailStr = ''): string {
    const chars = [...inStr];
    return chars.length <= maxLen ? inStr : chars.slice(0, maxLen).join('') + tailStr;
  }

  /** Cuts a text in which letters and digits weigh 1 and all else 2. */
  static limitTxtLen(src: string, limitLen: number, suffix: string): string {
    let weight = 0;
    let kept = '';
    for (const char of src) {
      weight += /[A-Za-z0-9]/.test(char) ? 1 : 2;
      if (weight > limitLen) return kept + suffix;
      kept += char;
    }
    return src;
  }

  static splitAsInt(str: string | null | undefined, deli = '_'): number[] {
    return readInts(str, deli);
  }

  static splitAsInts(str: string | null | undefined, pairDeli = '|', kvDeli = '_'): number[][] {
    return str ? str.split(pairDeli).map((pair) => StrTools.splitAsInt(pair, kvDeli)) : [];
  }

  static splitAsPair(str: string | null | undefined, pairDeli = '|', kvDeli = '_'): string[][] {
    return str ? str.split(pairDeli).map((pair) => pair.split(kvDeli)) : [];
  }

  static hasBannedWords(content: string | null | undefined): boolean {
    const text = upperCase(content ?? '');
    return ResourceStored.bannedWords.some((word) => word !== '' && text.includes(word));
  }

  /** Puts one "*" in the place of every banned word. */
  static filtBannedWords(content: string): string {
    let text = content ?? '';
    let upper = upperCase(text);
    for (const word of ResourceStored.bannedWords) {
      if (word === '' || word === '*') continue;
      for (let at = upper.indexOf(word); at >= 0; at = upper.indexOf(word)) {
        upper = mask(upper, at, word.length);
        text = mask(text, at, word.length);
      }
    }
    return text;
  }

  /** Shows every part of the random role names that holds a banned word. */
  static showBanWords(show = StrTools.tell): void {
    const words = ResourceStored.bannedWords.filter((word) => word !== '');
    for (const { 字库内容_su8: part } of TplTable.getTbl(TplType.ROLE_NAME).getTplUnits()) {
      if (words.some((word) => part.includes(word))) show(part);
    }
  }

  /** A text of the localisation table; "{0}" and so on stand for the parameters. */
  static getLocalText(id: Value, params?: readonly Value[]): string {
    const table = TplTable.getTbl<Record<string, { value: string }>>(TplType.LOCAL_TEXT);
    const text = table.getTplInfo(id)?.[StrTools.Lang]?.value;
    return StrTools.replaceParm(text ?? `not find id=${id}lang :${StrTools.Lang}`, params);
  }

  static replaceParm(str: string, params?: readonly Value[]): string {
    if (!params) return str;
    return str.replace(/\{(\d+)\}/g, (placeholder, index) => String(params[index] ?? placeholder));
  }
}

/** Takes an attribute such as "c:ff0000 " out of a run; returns the rest and the value. */
function takeAttribute(run: string, name: string): [rest: string, value: string | undefined] {
  const start = run.indexOf(name);
  const end = start < 0 ? -1 : run.indexOf(' ', start);
  if (end < 0) return [run, undefined];
  return [run.slice(0, start) + run.slice(end + 1), run.slice(start + name.length, end)];
}

function mask(text: string, at: number, length: number): string {
  return `${text.slice(0, at)}*${text.slice(at + length)}`;
}
