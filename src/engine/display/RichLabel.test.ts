import { expect, it } from 'vitest';
import { clock } from '../core/timers';
import { Label } from './Label';
import { RichLabel } from './RichLabel';
import { escapeMarkup, parseMarkup } from './rich/parseMarkup';
import { Stage } from './Stage';

function rich(innerHTML: string, style: Partial<RichLabel['style']> = {}): RichLabel {
  const label = new RichLabel();
  Object.assign(label.style, { fontSize: 20 }, style);
  label.innerHTML = innerHTML;
  return label;
}

function texts(markup: string): string[] {
  return parseMarkup(markup).map(({ runs }) =>
    runs.map((run) => (run.kind === 'text' ? run.text : `[${run.src}]`)).join(''),
  );
}

it.each([
  ["<span style='color:#ff0000'>红</span>色", ['红色']],
  ['一<br>二<br/>三<br>', ['一', '二', '三']],
  ["<p align='center'>上</p>下", ['上', '下']],
  ['3 < 5 > 2 <', ['3 < 5 > 2 <']],
  ['&lt;b&gt; &amp;lt; &#160;&nbsp;&apos;&quot;', ['<b> &lt; \u00a0\u00a0\'"']],
  ['<script>alert(1)</script><b onclick="x">粗</b><!-- a -->', ['alert(1)粗']],
  ["<pic id='1' tag='2'>key</pic>", ['key']],
  ["<img src='ui/a.png' style='translate : 0 1;'></img>", ['[ui/a.png]']],
])('reads %j', (markup, lines) => {
  expect(texts(markup)).toEqual(lines);
});

it('shows any plain text as it stands', () => {
  const plain = '<span href="1">&lt;</span> & \'"';
  expect(texts(escapeMarkup(plain))).toEqual([plain]);
});

it('measures in the same call, one line at 30 as 30', () => {
  const label = rich('一二三四五', { lineHeight: 30, leading: 4, width: 60 });
  expect([label.contentWidth, label.contentHeight]).toEqual([60, 64]);
  label.style.width = 200;
  expect([label.contentWidth, label.contentHeight]).toEqual([100, 30]);
  expect(label.height).toBe(30);
});

it.each([
  ['<span>一二三</span>、四', ['一二', '三、四']],
  ['一二（<span>三</span>）四', ['一二', '（三）', '四']],
])('no line of %s begins with a closing mark, or ends with an opening one', (markup, lines) => {
  const shown = new Map<number, string>();
  for (const part of rich(markup, { width: 60 }).elements) {
    shown.set(part.y, (shown.get(part.y) ?? '') + (part as Label).text);
  }
  expect([...shown.values()]).toEqual(lines);
});

it('hands out the target of a tapped link, and keeps shifted elements where they are', () => {
  const stage = new Stage();
  const target = { id: 'it\'s "7" > 6', list: [1] };
  const href = escapeMarkup(JSON.stringify(target)).replaceAll("'", '&apos;');
  const label = stage.addChild(rich(`前<span color='#00ff00' href='${href}'>链接</span>后`));
  const links: string[] = [];
  label.on('link', null, (to: string) => links.push(to));
  const [, link] = label.elements;
  expect(link).toBeInstanceOf(Label);
  link!.y += 5;
  label.style.color = '#ffffff';
  expect(label.elements[1]!.y).toBe(5);
  for (const x of [10, 30, 70]) {
    clock.advance(1000);
    stage.pointer.press(x, 10);
    stage.pointer.release(x, 10);
  }
  expect(links).toEqual([JSON.stringify(target)]);
});

const long = 100_000;

// What takes time with the square of the length is at it for minutes.
it.each<[string, string, number | null]>([
  ['a line without an end', '汉'.repeat(long), null],
  ['characters without a width', '\u200b'.repeat(long), 500],
  ['an endless word', 'a'.repeat(long), 500],
  ['tags that never close', '<a '.repeat(long / 3), 500],
  ['a tag of words', `<span ${'a'.repeat(long)}>字</span>`, 500],
  ['many pieces', '<span>字</span>'.repeat(long / 14), null],
  ['empty lines', '\n'.repeat(long), 500],
])(
  'is done soon with %s, and shows no more than somebody can read',
  (_name, markup, width) => {
    const label = rich(markup, { width });
    expect(label.height).toBeLessThan(100_000);
    expect(label.elements.length).toBeLessThan(3000);
  },
  5000,
);
