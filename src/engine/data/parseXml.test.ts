import { expect, test } from 'vitest';
import { parseXml } from './parseXml';

test('elements, attributes and text', () => {
  const root = parseXml(`<?xml version="1.0" encoding="utf-8"?>
    <!-- <old> -->
    <root size='2 &gt; 1' name="a>b"><list><row><path>ui/a&amp;lt;b.png</path></row><row/></list
    >tail<![CDATA[<&amp;>]]></root>`);
  expect({ ...root.attributes }).toEqual({ size: '2 > 1', name: 'a>b' });
  expect(root.text).toBe('tail<&amp;>');
  const rows = root.children[0]!.children;
  expect(rows.map(({ name, children }) => [name, children.length])).toEqual([
    ['row', 1],
    ['row', 0],
  ]);
  expect(rows[0]!.children[0]!.text).toBe('ui/a&lt;b.png');
});

test('entities that a document declares are not looked up', () => {
  const root = parseXml(
    `<!DOCTYPE a [ <!ENTITY x SYSTEM "file:///etc/hosts"> ]><a>&x;&#20013;</a>`,
  );
  expect(root.text).toBe('&x;中');
});

test.each(['', 'no markup', '<a>', '<a></b>', '</a>', '<a b></a>', '<a', '<a><b></a>'])(
  '%j is refused',
  (text) => {
    expect(() => parseXml(text)).toThrow();
  },
);
