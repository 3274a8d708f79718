/*
 * Builds the drawings whose frames main.ts times for the engine's side. Each exported function
 * makes a tree of nodes and hands it to onStage, which hangs it on the one shared stage and gives
 * back the root to render, a step and an end. The caller steps, renders the root itself, and calls
 * end before it asks for the next drawing; otherwise both trees would be on the stage and be paid
 * for together.
 */
import {
  Box,
  box,
  create,
  frameLoop,
  image,
  Label,
  List,
  label,
  Picture,
  parts,
  Skeleton,
  stage,
  tweener,
} from '#engine';
import { templates } from './assets';
import { type Drawing, nameOf, placeOf, scene } from './Drawing';

const skin = (name: string) => `ui/baseUI/${name}`;

/** The stage with one node on it, run by the engine's own frames. */
function onStage(node: Box): Drawing {
  stage.addChild(node);
  return {
    root: stage.pixi,
    // The same value goes in at each step, not the time measured since the last one, so a slow
    // machine is given the same work as a fast one.
    step: () => frameLoop.step(scene.frame),
    end: () => node.destroy(),
  };
}

function makeLabel(text: string, fontSize: number, color: string): Label {
  const made = new Label();
  made.fontSize = fontSize;
  made.color = color;
  made.text = text;
  return made;
}

/** Pictures with their names. */
export function nodes(): Drawing {
  const all = new Box();
  for (let i = 0; i < scene.nodes; i++) {
    const { x, y } = placeOf(i);
    const picture = new Picture();
    picture.skin = skin('icon1.png');
    picture.size(60, 60).pos(x, y);
    picture.addChild(makeLabel(nameOf(i), 16, '#ffffff')).y = 62;
    all.addChild(picture);
  }
  return onStage(all);
}

const Row = box(
  { width: 700, height: scene.rowHeight },
  {
    ground: image({ skin: skin('row.png'), sizeGrid: '20,20,24,20', width: 700, height: 86 }),
    icon: image({ skin: skin('icon2.png'), x: 10, y: 10, width: 66, height: 66 }),
    labName: label({ x: 100, y: 30, fontSize: 24, color: '#4a2d1b' }),
    labPower: label({ x: 500, y: 30, fontSize: 24, color: '#4a2d1b' }),
  },
);

/** A list that scrolls without end. */
export function list(): Drawing {
  const rows = create(List);
  rows.cell = Row;
  rows.size(700, scene.height);
  rows.renderHandler = (cell, index) => {
    const { labName, labPower } = parts(cell, Row);
    labName.text = nameOf(index);
    labPower.text = index * 137;
  };
  rows.array = Array.from({ length: scene.rows }, (_, index) => index);
  const drawing = onStage(rows);
  return {
    ...drawing,
    step() {
      const bar = rows.scrollBar;
      // Going back to the top needs a value of exactly max, so this counts on the bar stopping
      // there when a step would lead past it.
      bar.value = bar.value === bar.max ? 0 : bar.value + scene.scrollSpeed;
      drawing.step();
    },
  };
}

/** A battle: figures, numbers that float away and pictures on their ways. */
export function movement(): Drawing {
  const all = new Box();
  for (let i = 0; i < scene.skeletons; i++) {
    const figure = all.addChild(new Skeleton());
    figure.init(templates[i % templates.length]!);
    figure.play('idle', true);
    // Four figures to a row: the sixth, with i = 5, stands at x = 280, y = 700.
    figure.pos(100 + (i % 4) * 180, 400 + Math.floor(i / 4) * 300);
  }
  for (let i = 0; i < scene.movers; i++) {
    const picture = new Picture();
    picture.skin = skin('headicon1.png');
    all.addChild(picture);
    move(picture, i);
  }
  for (let i = 0; i < scene.numbers; i++) float(all.addChild(makeLabel('', 30, '#ffdd33')), i);
  return onStage(all);
}

function move(picture: Picture, turn: number): void {
  // The end of one way starts the next, so the number of running tweens stays the same however
  // many frames are measured.
  const end = () => move(picture, turn + 1);
  tweener.to(picture, placeOf(turn), scene.way, { end });
}

function float(number: Label, turn: number): void {
  const { x, y } = placeOf(turn);
  number.text = turn * 31;
  number.alpha = 1;
  number.pos(x, y);
  const end = () => float(number, turn + 1);
  // The stretch differs by turn, from 1 to 13/7 of scene.way, so numbers that start together do
  // not all start again together. Turn 10 takes 10/7 of it.
  tweener.to(number, { y: y - 100, alpha: 0 }, scene.way * (1 + (turn % 7) / 7), { end });
}
