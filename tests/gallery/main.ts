import { create, loader, parts, stage, timer } from '#engine';
import { GridCell, galleryUI, RowCell } from './galleryUI';

async function load(url: string, type: 'atlas' | 'font'): Promise<void> {
  await new Promise((loaded) => loader.load(url, { type }, loaded));
}

/** Shows the gallery; tests reach it as `window.gallery`. */
async function start(): Promise<galleryUI> {
  loader.basePath = '/';
  await stage.start(document.body);
  await Promise.all([load('font/SIMKAI.ttf', 'font'), load('res/atlas/ui/baseUI.json', 'atlas')]);
  const gallery = stage.addChild(create(galleryUI));
  gallery.listGrid.renderHandler = (cell, index) => {
    const { frame, labCount } = parts(cell, GridCell);
    frame.skin = `ui/baseUI/icon${(index % 5) + 1}.png`;
    labCount.text = (index + 1) * 7;
  };
  gallery.listAcross.renderHandler = gallery.listGrid.renderHandler;
  gallery.listRows.renderHandler = (cell, index) => {
    const { labName, labValue } = parts(cell, RowCell);
    labName.text = `第${index + 1}名`;
    labValue.text = 98765 - index * 321;
  };
  const rows = Array.from({ length: 40 }, (_, index) => index);
  for (const list of [gallery.listGrid, gallery.listRows, gallery.listAcross]) list.array = rows;
  gallery.listGrid.selectedIndex = 4;
  // Controls find their places before they are first drawn.
  await new Promise<void>((drawn) => timer.frameOnce(2, null, drawn));
  return gallery;
}

Object.assign(window, { gallery: start() });
