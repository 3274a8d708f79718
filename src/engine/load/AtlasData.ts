/** One picture of an atlas. Its transparent borders may have been cut off. */
export interface AtlasFrame {
  /** File name of the picture with its ending: "btn_close.png". */
  name: string;
  /** Where the cut picture lies in the atlas picture; pictures are never turned. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** Size of the picture before its borders were cut off. */
  sourceW: number;
  sourceH: number;
  /** Place of the cut picture inside the whole one. */
  offsetX: number;
  offsetY: number;
}

/** The description of an atlas: a JSON file such as "res/atlas/ui/baseUI.json". */
export interface AtlasData {
  /** File name of the atlas picture, which lies beside the description. */
  image: string;
  /** Each picture is held under this and its name: "ui/baseUI/" + "btn_close.png". */
  prefix: string;
  /** A list, because the order counts: the pictures of an animation play as they stand. */
  frames: AtlasFrame[];
}
