import type { Bone } from './Bone';
import { frameRate } from './frames';
import type {
  AnimationData,
  BoneData,
  Display,
  SkeletonAtlas,
  SkeletonData,
  SlotData,
} from './SkeletonData';

interface Parts {
  bones: Bone[];
  /** From the hindmost to the foremost. */
  slots: SlotData[];
  /** What each slot can show. */
  displays: Record<string, Display[]>;
  animations: AnimationData[];
}

/** The text of a skeleton file. */
export function skeletonFile(id: string, parts: Parts, atlas: SkeletonAtlas): string {
  const { bones, slots, displays, animations } = parts;
  const skeleton: SkeletonData = {
    version: '5.5',
    compatibleVersion: '5.5',
    name: id,
    frameRate,
    armature: [
      {
        name: id,
        bone: bones.map((bone) => boneData(bone, bones)),
        slot: slots,
        skin: [{ slot: slots.map(({ name }) => ({ name, display: displays[name]! })) }],
        animation: animations,
      },
    ],
  };
  return JSON.stringify({ skeleton, atlas });
}

function boneData({ name, parent, x, y, firm }: Bone, bones: Bone[]): BoneData {
  const holder = bones.find((bone) => bone.name === parent);
  const data: BoneData = { name };
  if (holder) {
    data.parent = holder.name;
    data.transform = { x: x - holder.x, y: y - holder.y };
  } else if (x !== 0 || y !== 0) {
    data.transform = { x, y };
  }
  if (firm) data.inheritScale = false;
  return data;
}
