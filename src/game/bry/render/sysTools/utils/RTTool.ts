type Value = string | number;

const attributeEscapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  "'": '&apos;',
};

/**
 * Writes the markup of rich labels. The content may be markup itself: whoever puts a player's words
 * into it escapes them first. Attributes are escaped here, and the label undoes it.
 */
export class RTTool {
  static cStr(content: Value, color: string, size = 0): string {
    const style = size > 0 ? `color:${color};font-size:${size}px` : `color:${color}`;
    return `<span${attribute('style', style)}>${content}</span>`;
  }

  /** A coloured paragraph. */
  static cpStr(content: Value, color: string, align = 'left', size = 0): string {
    const style = size > 0 ? `color:${color};font-size:${size}px;` : `color:${color};`;
    return RTTool.pStr(`<span${attribute('style', style)}>${content}</span>`, align);
  }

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
    content: Value,
    url: string | null | undefined,
    size = 0,
    color = '#489e0b',
  ): string {
    const sizePart = size > 0 ? attribute('size', size) : '';
    const target = attribute('href', url ?? 'null');
    return `<span${attribute('color', color)}${target}${sizePart}>${content}</span>`;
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

function attribute(name: string, value: Value): string {
  return ` ${name}='${String(value).replace(/[&<>']/g, (char) => attributeEscapes[char]!)}'`;
}
