import { Atlas } from './Atlas';
import type { AtlasData } from './AtlasData';
import type { Download } from './Download';
import { type SkeletonFile, SkeletonResource } from './SkeletonResource';

/** What the loader hands out for each kind of resource. */
export const readers = {
  bytes: (files: Download) => files.bytes(),
  text: (files: Download) => files.text(),
  json: async (files: Download): Promise<unknown> => JSON.parse(await files.text()),
  image: (files: Download) => files.texture(),
  /** Sounds are played from their address; loading one puts it into the browser's cache. */
  sound: (files: Download) => files.bytes(),
  font: readFont,
  atlas: readAtlas,
  skeleton: readSkeleton,
};

export type ResourceKind = keyof typeof readers;

/** Registers a font under its file's name without the ending and returns that name. */
async function readFont(files: Download): Promise<string> {
  const family = files.url.replace(/^.*\//, '').replace(/\..*$/, '');
  const bytes = await files.bytes();
  if (typeof FontFace !== 'undefined') {
    document.fonts.add(await new FontFace(family, bytes).load());
  }
  return family;
}

async function readAtlas(files: Download): Promise<Atlas> {
  const data = JSON.parse(await files.text()) as AtlasData;
  const { source } = await files.texture(files.beside(data.image));
  return new Atlas(data, source);
}

async function readSkeleton(files: Download): Promise<SkeletonResource> {
  const file = JSON.parse(await files.text()) as SkeletonFile;
  return new SkeletonResource(file, await files.texture(files.beside(file.atlas.imagePath)));
}
