import { expect, it } from 'vitest';
import { Label } from './Label';
import { Stage } from './Stage';
import { textWidths } from './text/textWidths';

function label(props: Partial<Label>): Label {
  return Object.assign(new Label(), { fontSize: 20 }, props);
}

it('measures its text in the same call', () => {
  const text = label({ text: '剩余12' });
  expect([text.width, text.height]).toEqual([60, 24]);
  text.text = '剩\n余';
  text.leading = 6;
  text.padding = '1,2,3,4';
  expect([text.textWidth, text.textHeight]).toEqual([20, 54]);
  expect([text.width, text.height]).toEqual([26, 58]);
});

it.each([
  ['倒计时14:30开始', 80, ['倒计时', '14:30开', '始']],
  ['你好，世界。', 40, ['你', '好，', '世', '界。']],
  ['abcdefghij', 50, ['abcde', 'fghij']],
  ['一二 三四', 50, ['一二', '三四']],
  ['修炼(12 / 60)', 100, ['修炼', '(12 / 60)']],
  ['第一行\n第二行', 200, ['第一行', '第二行']],
  ['宽', 10, ['宽']],
  ['', 10, ['']],
])('wraps %j at %i', (text, width, lines) => {
  expect(label({ text, wordWrap: true, width }).lines).toEqual(lines);
});

it.each([
  ['上官飞燕', 80, '上官飞燕'],
  ['欧阳慕容司马懿', 140, '欧阳慕容司马懿'],
  ['欧阳慕容司马懿', 112, '欧阳慕容司马懿'],
  ['欧阳慕容司马懿', 80, '欧阳慕容…'],
])('shrinks %j to %i, and cuts what would be too small', (text, width, shown) => {
  const name = label({ text, width, overflow: 'shrink' });
  expect(name.lines).toEqual([shown]);
  expect(name.textWidth).toBeLessThanOrEqual(width);
  name.text = '短';
  expect([name.textWidth, name.height]).toEqual([20, 24]);
});

it('measures again when a font has come late', () => {
  const stage = new Stage();
  const shown = stage.addChild(label({ text: '字' }));
  const hidden = label({ text: '字' });
  let sizes = 0;
  shown.on('resize', null, () => sizes++);
  expect(hidden.width).toBe(20);
  const { measurer } = textWidths;
  textWidths.measurer = { width: (text) => text.length * 25 };
  stage.fontsChanged();
  expect([shown.width, sizes]).toEqual([25, 1]);
  expect(stage.addChild(hidden).width).toBe(25);
  textWidths.measurer = measurer;
});

it('scrolls within a height that is too small', () => {
  const text = label({ text: '一\n二\n三', height: 40, padding: '2,0,2,0', overflow: 'scroll' });
  expect(text.maxScrollY).toBe(36);
  text.scrollY = 50;
  expect(text.scrollY).toBe(36);
  text.text = '一';
  expect(text.scrollY).toBe(0);
});

it.each<[string, Partial<Label>]>([
  ['a line without an end', { text: '汉'.repeat(100_000) }],
  ['lines without an end', { text: '汉\n'.repeat(100_000) }],
  ['an endless word without a width', { text: '\u200b'.repeat(100_000), width: 0, wordWrap: true }],
])(
  'shows of %s what a screen can show',
  (_name, props) => {
    const { textWidth, textHeight } = label(props);
    expect(Math.max(textWidth, textHeight)).toBeLessThan(9000);
  },
  5000,
);
