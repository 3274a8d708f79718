import type { Output } from '../../pack/Output';

export interface SkeletonFiles {
  skeleton: string;
  png: Buffer;
}

/** Both files lie in a folder of their own: "avatar/1101/1101.sk" with "1101.png" beside it. */
export function writeSkeleton(
  output: Output,
  type: 'avatar' | 'effect',
  id: string,
  { skeleton, png }: SkeletonFiles,
): void {
  output.write(`${type}/${id}/${id}.sk`, skeleton);
  output.write(`${type}/${id}/${id}.png`, png);
}
