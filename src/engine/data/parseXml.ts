export interface XmlNode {
  name: string;
  attributes: Record<string, string>;
  /** The elements inside, in order. */
  children: XmlNode[];
  /** The text directly inside, in one piece. */
  text: string;
}

const skipped = /<!--.*?-->|<\?.*?\?>|<!DOCTYPE[^[>]*(?:\[.*?\]\s*)?>/.source;
const data = /<!\[CDATA\[(.*?)\]\]>/.source;
const end = /<\/([^\s>]+)\s*>/.source;
const attribute = /\s+([^\s=/>]+)\s*=\s*("[^"]*"|'[^']*')/.source;
const start = `<([^\\s/>!?]+)((?:${attribute})*)\\s*(/?)>`;
const everyAttribute = new RegExp(attribute, 'g');
const text = /([^<]+)/.source;

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', apos: "'", quot: '"' };

/**
 * Reads an XML document and returns its outermost element; throws when the text is none.
 * Only the built-in entities are known: nothing that a document declares is looked up.
 */
export function parseXml(source: string): XmlNode {
  const part = new RegExp([skipped, data, end, start, text].join('|'), 'sy');
  const document = makeNode('');
  const open = [document];
  while (part.lastIndex < source.length) {
    const at = part.lastIndex;
    const found = part.exec(source);
    const node = open.at(-1)!;
    // Named groups would take eight times as long.
    const [, data, end, start, list, , , empty, text] = found ?? [];
    if (!found || (end !== undefined && end !== node.name)) {
      throw new Error(`Malformed XML at character ${at}`);
    }
    if (end !== undefined) open.pop();
    else if (start !== undefined) {
      const child = makeNode(start, list);
      node.children.push(child);
      if (!empty) open.push(child);
    } else {
      node.text += data ?? unescapeXml(text ?? '');
    }
  }
  const [root] = document.children;
  if (!root || open.length > 1) throw new Error('The XML document is not complete');
  return root;
}

function makeNode(name: string, list = ''): XmlNode {
  const attributes: Record<string, string> = Object.create(null);
  for (const [, key, value] of list ? list.matchAll(everyAttribute) : []) {
    attributes[key!] = unescapeXml(value!.slice(1, -1));
  }
  return { name, attributes, children: [], text: '' };
}

function unescapeXml(value: string): string {
  if (!value.includes('&')) return value;
  return value.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return entities[name] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}
