import { TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { loader } from '../load/Loader';
import { network } from '../net/network';
import { BmpFontLabel } from './BmpFontLabel';

const font = `info face="num" size=30
common lineHeight=40 base=32 scaleW=64 scaleH=64 pages=1
page id=0 file="num.png"
char id=49 x=0 y=0 width=20 height=30 xoffset=0 yoffset=5 xadvance=22 page=0
char id=50 x=20 y=0 width=20 height=30 xoffset=0 yoffset=5 xadvance=24 page=0
`;

it('is plain text until its font has come, and where a glyph is missing', async () => {
  loader.decodeImage = async () => new TextureSource({ width: 64, height: 64 });
  network.fetch = async (url) =>
    url.includes('missing') ? new Response('', { status: 404 }) : new Response(font);
  const label = new BmpFontLabel();
  label.fontSize = 20;
  label.font = 'num';
  label.text = 12;
  expect([label.width, label.height]).toEqual([20, 24]);
  const widths = await new Promise((done) => {
    label.on('loaded', null, () => done([label.textWidth, label.width, label.height]));
  });
  expect(widths).toEqual([46, 46, 40]);
  label.text = '12x';
  expect([label.width, label.height]).toEqual([30, 24]);
  label.text = '11';
  label.font = 'missing';
  expect(label.width).toBe(20);
  label.font = 'num';
  expect(label.width).toBe(44);
});
