export interface XmlNode {
  name: string;
  attributes: Record<string, string>;
  /** The elements inside, in order. */
  children: XmlNode[];
  /** The text directly inside, in one piece. */
  text: string;
}

const skipped = /<!--.*?-->|<\?.*?\?>|<!DOCTYPE[^[>]*(?:\[.*?\]\s*)?>/.source;
const data = /<!\[CDATA\[(?<data>.*?)\]\]>/.source;
const end = /<\/(?<end>[^\s>]+)\s*>/.source;
const attribute = /\s+([^\s=/>]+)\s*=\s*("[^"]*"|'[^']*')/.source;
const start = `<(?<start>[^\\s/>!?]+)(?<list>(?:${attribute})*)\\s*(?<empty>/?)>`;
const everyAttribute = new RegExp(attribute, 'g');
const text = /(?<text>[^<]+)/.source;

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
    const groups = part.exec(source)?.groups;
    const node = open.at(-1)!;
    if (!groups || (groups.end !== undefined && groups.end !== node.name)) {
      throw new Error(`Malformed XML at character ${at}`);
    }
    if (groups.end !== undefined) open.pop();
    node.text += groups.data ?? unescapeXml(groups.text ?? '');
    if (groups.start === undefined) continue;
    const child = makeNode(groups.start, groups.list);
    node.children.push(child);
    if (!groups.empty) open.push(child);
  }
  const [root] = document.children;
  if (!root || open.length > 1) throw new Error('The XML document is not complete');
  return root;
}

function makeNode(name: string, list = ''): XmlNode {
  const attributes: Record<string, string> = Object.create(null);
  for (const [, key, value] of list.matchAll(everyAttribute)) {
    attributes[key!] = unescapeXml(value!.slice(1, -1));
  }
  return { name, attributes, children: [], text: '' };
}

function unescapeXml(value: string): string {
  return value.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return entities[name] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}
