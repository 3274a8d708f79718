import { expect, it } from 'vitest';
import { Label } from './Label';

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
  ['第一行\n第二行', 200, ['第一行', '第二行']],
  ['宽', 10, ['宽']],
  ['', 10, ['']],
])('wraps %j at %i', (text, width, lines) => {
  expect(label({ text, wordWrap: true, width }).lines).toEqual(lines);
});
