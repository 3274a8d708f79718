/*
 * Starts the engine on the document body, loads a font and an atlas, then fills the three lists of
 * one galleryUI with 40 made-up rows apiece.
 */
import { create, loader, stage, timer } from '#engine';
import { galleryUI } from './galleryUI';

async function load(url: string, type: 'atlas' | 'font'): Promise<void> {
  await new Promise((loaded) => loader.load(url, { type }, loaded));
}

/** Shows the gallery; tests reach it as `window.gallery`. */
async function start(): Promise<galleryUI> {
  loader.basePath = '/';
  await stage.start(document.body);
  await Promise.all([load('font/SIMKAI.ttf', 'font'), load('res/atlas/ui/baseUI.json', 'atlas')]);
  const gallery = stage.addChild(create(galleryUI));
  const numbers = Array.from({ length: 40 }, (_, index) => index);
  // Icons repeat in fives: index 7 shows icon3.png with a count of 56.
  const items = numbers.map((index) => ({
    frame: `ui/baseUI/icon${(index % 5) + 1}.png`,
    labCount: (index + 1) * 7,
  }));
  gallery.listGrid.array = items;
  gallery.listAcross.array = items;
  gallery.listRows.array = numbers.map((index) => ({
    labName: `第${index + 1}名`,
    labValue: 98765 - index * 321,
  }));
  gallery.listGrid.selectedIndex = 4;
  // Controls find their places before they are first drawn.
  await new Promise<void>((drawn) => timer.frameOnce(2, null, drawn));
  return gallery;
}

// Stores the promise itself, so a caller has to await it before touching the lists.
Object.assign(window, { gallery: start() });
