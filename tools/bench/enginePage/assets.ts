/*
 * Loads the skeletons, the font and the atlas for the drawings of the engine page, one after the
 * other.
 */
import { loader, SkeletonTemplate } from '#engine';

/** Figures of several sizes. */
export const templates = [1202, 1404, 102160, 100001].map(
  (id) => new SkeletonTemplate(`avatar/${id}/${id}.sk`),
);

function load(url: string, type: 'atlas' | 'font'): Promise<unknown> {
  return new Promise((loaded) => loader.load(url, { type }, loaded));
}

/** Everything is there before anything is drawn. */
export async function loadAssets(): Promise<void> {
  loader.basePath = '/';
  await load('font/SIMKAI.ttf', 'font');
  await load('res/atlas/ui/baseUI.json', 'atlas');
  for (const template of templates) {
    await new Promise((loaded) => {
      // Listens before loading starts, so that a template which completes at once isn't missed and
      // the wait can't hang.
      template.once('complete', template, loaded);
      template.load();
    });
  }
}
