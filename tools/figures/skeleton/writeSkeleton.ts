import type { Output } from '../../pack/Output';
import type { PictureFile } from '../../pack/pictureFile';

export interface SkeletonFiles {
  skeleton: string;
  image: PictureFile;
}

/** Both files lie in a folder of their own: "avatar/1101/1101.sk" with its picture beside it. */
export function writeSkeleton(
  output: Output,
  type: 'avatar' | 'effect',
  id: string,
  { skeleton, image }: SkeletonFiles,
): void {
  output.write(`${type}/${id}/${id}.sk`, skeleton);
  output.write(`${type}/${id}/${image.name}`, image.data);
}
