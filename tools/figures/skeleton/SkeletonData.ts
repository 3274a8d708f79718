/** What is used here of the open DragonBones 5 format. Lengths of time are frames. */
export interface SkeletonData {
  version: string;
  compatibleVersion: string;
  name: string;
  frameRate: number;
  armature: [Armature];
}

export interface Armature {
  name: string;
  bone: BoneData[];
  slot: SlotData[];
  skin: [{ slot: { name: string; display: Display[] }[] }];
  animation: AnimationData[];
}

export interface BoneData {
  name: string;
  parent?: string;
  inheritScale?: boolean;
  transform?: { x: number; y: number };
}

export interface SlotData {
  name: string;
  parent: string;
  /** Which of its displays shows first; -1 for none. */
  displayIndex?: number;
  blendMode?: 'add';
  color?: ColorShare;
}

/** Shares in hundredths that are multiplied into the picture's colours. */
export interface ColorShare {
  aM?: number;
  rM?: number;
  gM?: number;
  bM?: number;
}

export type Display = ImageDisplay | MeshDisplay;

export interface ImageDisplay {
  name: string;
  transform: { x: number; y: number; scX: number; scY: number };
}

export interface MeshDisplay {
  type: 'mesh';
  name: string;
  vertices: number[];
  uvs: number[];
  triangles: number[];
  /** For each vertex the number of its bones, then each bone's number and share. */
  weights: number[];
  slotPose: number[];
  /** For each bone its number and its matrix in the pose in which the mesh was made. */
  bonePose: number[];
}

export interface AnimationData {
  name: string;
  duration: number;
  playTimes: number;
  /** Seconds in which what showed before fades into this one. */
  fadeInTime: number;
  bone: BoneTimeline[];
  slot: SlotTimeline[];
  /** Pairs of a slot's number and the places by which it moves to the front. */
  zOrder?: { frame: { duration: number; zOrder: number[] }[] };
}

interface Frame {
  duration: number;
  /** 0 for an even way to the next frame; none stays until it. */
  tweenEasing?: 0;
}

export interface BoneTimeline {
  name: string;
  translateFrame?: (Frame & { x: number; y: number })[];
  rotateFrame?: (Frame & { rotate: number })[];
  scaleFrame?: (Frame & { x: number; y: number })[];
}

export interface SlotTimeline {
  name: string;
  displayFrame?: (Frame & { value: number })[];
  colorFrame?: (Frame & { value: ColorShare })[];
}

/** The atlas in the same format. */
export interface SkeletonAtlas {
  name: string;
  imagePath: string;
  SubTexture: { name: string; x: number; y: number; width: number; height: number }[];
}
