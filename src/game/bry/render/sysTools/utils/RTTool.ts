import { escapeMarkup } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';

type Value = string | number;

const attributeEscapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  "'": '&apos;',
};

/**
 * Writes the markup of rich labels. Texts are shown as they stand, whoever wrote them; what is
 * markup already goes through the operations that say so.
 */
export class RTTool {
  static cStr(text: Value, color: string, size = 0): string {
    const style = size > 0 ? `color:${color};font-size:${size}px` : `color:${color}`;
    return `<span${attribute('style', style)}>${escaped(text)}</span>`;
  }

  /** A coloured paragraph. */
  static cpStr(text: Value, color: string, align = 'left', size = 0): string {
    const style = size > 0 ? `color:${color};font-size:${size}px;` : `color:${color};`;
    return RTTool.pStr(`<span${attribute('style', style)}>${escaped(text)}</span>`, align);
  }

  /** A paragraph of markup. */
  static pStr(content: Value, align = 'left'): string {
    return `<p${attribute('align', align)}>${content}</p>`;
  }

  /** A picture of the resource base; `attr` holds style entries. */
  static img(srcUrl: string, attr?: Readonly<Record<string, Value>> | null): string {
    const entries = Object.entries(attr ?? {}).map(([name, value]) => `${name}:${value};`);
    const style = attr ? attribute('style', entries.join('')) : '';
    return `<img${attribute('src', srcUrl)}${style}></img>`;
  }

  /** A text that raises the label's 'link' with the target when it is tapped. */
  static linkStr(
    text: Value,
    url: string | null | undefined,
    size = 0,
    color: string = HTMLColor.WORD_GREEN,
  ): string {
    return RTTool.linkMarkup(escaped(text), url, size, color);
  }

  /** The same around markup, whose runs keep their own colours. */
  static linkMarkup(
    markup: string,
    url: string | null | undefined,
    size = 0,
    color: string = HTMLColor.WORD_GREEN,
  ): string {
    const sizePart = size > 0 ? attribute('size', size) : '';
    const target = attribute('href', url ?? 'null');
    return `<span${attribute('color', color)}${target}${sizePart}>${markup}</span>`;
  }

  /** The mark of a picture that the owner of the label puts there. */
  static createPicStr(
    resKey?: string | null,
    id?: Value | null,
    tag?: Value | null,
    linkArgs?: Readonly<Record<string, Value>> | null,
  ): string {
    const tagPart = (tag ?? '') === '' ? '' : attribute('tag', tag!);
    const args = Object.entries(linkArgs ?? {}).map(([name, value]) => attribute(name, value));
    const idPart = attribute('id', id ?? Math.random());
    return `<pic${idPart}${tagPart}${args.join('')}>${resKey || 'noContent'}</pic>`;
  }

  /** The markup of a plain text in which runs of blanks stay as wide as they are. */
  static translateEscapeCode(rawStr: string): string {
    return rawStr.replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll(' ', '&#160;');
  }
}

function escaped(text: Value): string {
  return escapeMarkup(String(text));
}

function attribute(name: string, value: Value): string {
  return ` ${name}='${String(value).replace(/[&<>']/g, (char) => attributeEscapes[char]!)}'`;
}
