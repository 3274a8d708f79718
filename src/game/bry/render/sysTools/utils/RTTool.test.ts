/*
 * Compares the markup that the builders write with exact strings, then passes a hostile link
 * target through a real rich label to see that escaping and parsing undo each other.
 */
import { expect, test, vi } from 'vitest';
import { create, RichLabel } from '#engine';
import { RTTool } from './RTTool';

// Plain text is escaped even if it looks escaped already, so `&lt;` becomes `&amp;lt;`, while
// `linkMarkup` lets `<p>` through. An id of 0 is kept, but an empty picture key turns into
// `noContent`.
test.each([
  [RTTool.cStr('甲', '#fff'), "<span style='color:#fff'>甲</span>"],
  [RTTool.cStr(5, '#fff', 20), "<span style='color:#fff;font-size:20px'>5</span>"],
  [RTTool.cpStr('甲', '#fff'), "<p align='left'><span style='color:#fff;'>甲</span></p>"],
  [
    RTTool.cpStr('甲', '#fff', 'center', 20),
    "<p align='center'><span style='color:#fff;font-size:20px;'>甲</span></p>",
  ],
  [RTTool.pStr('甲', 'right'), "<p align='right'>甲</p>"],
  [RTTool.img('icon/a.png'), "<img src='icon/a.png'></img>"],
  [RTTool.img('icon/a.png', {}), "<img src='icon/a.png' style=''></img>"],
  [
    RTTool.img('a.png', { width: 9, height: 8 }),
    "<img src='a.png' style='width:9;height:8;'></img>",
  ],
  [RTTool.linkStr('甲', '75?3'), "<span color='#489e0b' href='75?3'>甲</span>"],
  [RTTool.linkStr('甲', null, 18, '#fff'), "<span color='#fff' href='null' size='18'>甲</span>"],
  [RTTool.cStr('<b>&lt;', '#fff'), "<span style='color:#fff'>&lt;b&gt;&amp;lt;</span>"],
  [RTTool.linkStr('<p>', '1'), "<span color='#489e0b' href='1'>&lt;p&gt;</span>"],
  [RTTool.linkMarkup('<p>', '1'), "<span color='#489e0b' href='1'><p></span>"],
  [RTTool.createPicStr('a', 7, 'x', { k: 1 }), "<pic id='7' tag='x' k='1'>a</pic>"],
  [RTTool.createPicStr('', 0), "<pic id='0'>noContent</pic>"],
  [RTTool.translateEscapeCode('a<b   c'), 'a&lt;b&#160;&#160;&#160;c'],
])('%s', (markup, expected) => {
  expect(markup).toBe(expected);
});

test('a link keeps its target, whatever a player has put into it', () => {
  // The quote followed by a second `href` would end the attribute early if quotes were not
  // escaped.
  const target = "75?<O'Neill & co>' href='1?2";
  const label = create(RichLabel);
  const follow = vi.fn();
  label.on('link', null, follow);
  label.innerHTML = RTTool.linkStr('看', target);
  const [link] = label.elements;
  // One element means that nothing in the target was read as a tag of its own.
  expect(label.elements).toHaveLength(1);
  link!.event('click', { current: link });
  // The handler must receive the target unescaped, character for character.
  expect(follow.mock.calls).toEqual([[target]]);
});
