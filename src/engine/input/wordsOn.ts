import { Label } from '../display/Label';
import { RichLabel } from '../display/RichLabel';
import type { Sprite } from '../display/Sprite';
import type { Button } from '../ui/Button';

/** Markup, gaps, and what counts by itself. */
const unread = /<[^>]*>|[\s\d:.万亿]/g;

/**
 * What can be read on a button: its label, the texts that lie over it, and whether it is selected,
 * unless taps do that by themselves.
 */
export function wordsOn(button: Button): string {
  const words = [button.selected && !button.toggle ? 'selected' : ''];
  const read = (node: Sprite) => {
    if (!node.visible) return;
    const text = textOf(node);
    if (text && liesOver(node, button)) words.push(text.replace(unread, ''));
    for (const child of node.children) read(child);
  };
  if (button.parent) read(button.parent);
  return words.join(' ');
}

function textOf(node: Sprite): string {
  if (node instanceof Label) return node.text;
  return node instanceof RichLabel ? node.innerHTML : '';
}

function liesOver(text: Sprite, button: Sprite): boolean {
  const { x, y } = text.toNode(button, text.width / 2, text.height / 2);
  return x >= 0 && y >= 0 && x <= button.width && y <= button.height;
}
