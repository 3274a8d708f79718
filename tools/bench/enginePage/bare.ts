/*
 * Draws the scene with objects of pixi.js itself, as the side that the engine layer is compared
 * with. Three exported functions each build a tree and return it with a step that brings it to the
 * next frame. Sizes, counts, names and places come from the shared scene, so a change there
 * reaches this side too. Textures and figures come from the engine's loader and templates, so the
 * assets must be loaded before anything is built.
 */
import {
  BitmapFontManager,
  BitmapText,
  Container,
  Graphics,
  NineSliceSprite,
  Sprite,
  Text,
  TextStyle,
  type Texture,
} from 'pixi.js';
import type { Armature } from 'pixi-dragonbones-runtime';
import { loader } from '#engine';
import { templates } from './assets';
import { type Drawing, nameOf, placeOf, scene } from './Drawing';

const picture = (name: string) => loader.get<Texture>(`ui/baseUI/${name}`)!;

/**
 * Holds two kinds of styles: a positive key is the size of ordinary text, a negative one the size
 * of a bitmap font. So 24 is the plain style, and -24 also tells that the font number24 is
 * installed.
 */
const styles = new Map<number, TextStyle>();

function styleOf(fontSize: number): TextStyle {
  const known = styles.get(fontSize);
  if (known) return known;
  const style = new TextStyle({ fontFamily: 'SIMKAI', fontSize, fill: '#ffffff' });
  styles.set(fontSize, style);
  return style;
}

function makeText(text: string, fontSize: number, tint: string): Text {
  const made = new Text({ text, style: styleOf(fontSize) });
  // The shared style is white and the colour comes from the tint, so texts of one size need only
  // one style whatever their colours.
  made.tint = tint;
  return made;
}

function makeNumber(fontSize: number, tint: string): BitmapText {
  const name = `number${fontSize}`;
  if (!styles.has(-fontSize)) {
    const style = styleOf(fontSize);
    // Runs once for each size. Only digits are installed, so these texts can show whole numbers
    // without a sign and nothing else.
    BitmapFontManager.install({ name, style, chars: '0123456789', skipKerning: true });
    styles.set(-fontSize, new TextStyle({ fontFamily: name, fontSize, fill: 0xffffff }));
  }
  const made = new BitmapText({ text: '', style: styles.get(-fontSize)! });
  made.tint = tint;
  return made;
}

function makeSprite(name: string, width?: number, height?: number): Sprite {
  const made = new Sprite(picture(name));
  if (width && height) made.setSize(width, height);
  return made;
}

function drawing(root: Container, step: () => void): Drawing {
  // Destroys the children too, but not their textures, which later drawings use again.
  return { root, step, end: () => root.destroy({ children: true }) };
}

export function nodes(): Drawing {
  const all = new Container();
  for (let i = 0; i < scene.nodes; i++) {
    const { x, y } = placeOf(i);
    const node = new Container({ x, y });
    const text = makeText(nameOf(i), 16, '#ffffff');
    text.y = 62;
    node.addChild(makeSprite('icon1.png', 60, 60), text);
    all.addChild(node);
  }
  // Nothing moves here, so the step is empty and a frame costs only what the renderer spends on a
  // still tree.
  return drawing(all, () => {});
}

interface Row {
  root: Container;
  name: Text;
  power: BitmapText;
  index: number;
}

function makeRow(): Row {
  const ground = new NineSliceSprite({
    texture: picture('row.png'),
    topHeight: 20,
    rightWidth: 20,
    bottomHeight: 24,
    leftWidth: 20,
    width: 700,
    height: 86,
  });
  const icon = makeSprite('icon2.png', 66, 66);
  const name = makeText('', 24, '#4a2d1b');
  const power = makeNumber(24, '#4a2d1b');
  const root = new Container();
  icon.position.set(10, 10);
  name.position.set(100, 30);
  power.position.set(500, 30);
  root.addChild(ground, icon, name, power);
  // No row has the index -1, so the first step fills each row.
  return { root, name, power, index: -1 };
}

export function list(): Drawing {
  const all = new Container();
  const content = new Container();
  const mask = new Graphics().rect(0, 0, 700, scene.height).fill(0xffffff);
  // Enough rows to cover the height, and one more for the part rows at both ends: 1334 / 90 rounds
  // up to 15, which makes 16.
  const rows = Array.from({ length: Math.ceil(scene.height / scene.rowHeight) + 1 }, makeRow);
  content.addChild(...rows.map((row) => row.root));
  all.addChild(content, mask);
  all.mask = mask;
  const end = scene.rows * scene.rowHeight - scene.height;
  let value = 0;
  return drawing(all, () => {
    value = value >= end ? 0 : value + scene.scrollSpeed;
    content.y = -value;
    const first = Math.floor(value / scene.rowHeight);
    for (let index = first; index < first + rows.length; index++) {
      // The rows form a ring, and a row is rewritten only when its index changes. At value 91 the
      // first index is 1, so index 16 takes over row 0, which moves from y 0 to 1440, while the
      // other 15 stay untouched.
      const row = rows[index % rows.length]!;
      if (row.index === index) continue;
      row.index = index;
      row.root.y = index * scene.rowHeight;
      row.name.text = nameOf(index);
      row.power.text = String(index * 137);
    }
  });
}

interface Way {
  node: Container;
  turn: number;
  time: number;
  length: number;
  from: { x: number; y: number };
}

function makeFigure(index: number): Armature {
  const armature = templates[index % templates.length]!.takeArmature()!;
  // Zero play times means that the animation repeats without end.
  armature.animation.play('idle', 0);
  armature.display.position.set(100 + (index % 4) * 180, 400 + Math.floor(index / 4) * 300);
  return armature;
}

export function movement(): Drawing {
  const all = new Container();
  const figures = Array.from({ length: scene.skeletons }, (_, index) => makeFigure(index));
  for (const figure of figures) all.addChild(figure.display);
  const movers = Array.from({ length: scene.movers }, (_, turn): Way => {
    const node = all.addChild(makeSprite('headicon1.png'));
    return { node, turn, time: 0, length: scene.way, from: { x: 0, y: 0 } };
  });
  const numbers = Array.from({ length: scene.numbers }, (_, turn): Way => {
    const node = all.addChild(makeNumber(30, '#ffdd33'));
    // Starts one turn early because nextNumber adds one before it sets place, length and text.
    const way = { node, turn: turn - 1, time: 0, length: 0, from: { x: 0, y: 0 } };
    nextNumber(way);
    return way;
  });
  return drawing(all, () => {
    // DragonBones counts in seconds, the scene in milliseconds. The fixed step keeps the movement
    // the same however long a frame really takes.
    for (const figure of figures) figure.advanceTime(scene.frame / 1000);
    for (const way of movers) move(way);
    for (const way of numbers) float(way);
  });
}

function move(way: Way): void {
  way.time += scene.frame;
  // Capped at 1, so the last frame of a way lands exactly on its goal, from which the next way
  // starts.
  const done = Math.min(way.time / way.length, 1);
  const to = placeOf(way.turn);
  way.node.x = way.from.x + (to.x - way.from.x) * done;
  way.node.y = way.from.y + (to.y - way.from.y) * done;
  if (done < 1) return;
  way.turn++;
  way.time = 0;
  way.from = to;
}

/**
 * The number rises 100 pixels and fades at the same pace, so it is invisible by the time it jumps
 * to its next place.
 */
function float(way: Way): void {
  way.time += scene.frame;
  const done = Math.min(way.time / way.length, 1);
  way.node.y = way.from.y - 100 * done;
  way.node.alpha = 1 - done;
  if (done === 1) nextNumber(way);
}

function nextNumber(way: Way): void {
  way.turn++;
  way.time = 0;
  // Lengths run from 1000 to about 1857 milliseconds, so the numbers don't all change their text
  // in the same frame. Turn 3 lasts about 1429 milliseconds and shows 93.
  way.length = scene.way * (1 + (way.turn % 7) / 7);
  way.from = placeOf(way.turn);
  way.node.position.copyFrom(way.from);
  (way.node as BitmapText).text = String(way.turn * 31);
}
