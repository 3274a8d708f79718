/** What the rows of the hero and monster tables have in common. */
export interface CretTpl {
  id: number;
  name: string;
  icon: string;
  sceneModel: string;
  uiModel: string;
  sound: string;
  quality: number;
  camp: number;
  job: number;
  star: number;
  skills: string;
  attrs: string;
  canBeatDown: number;
  /** Of monsters alone. */
  level?: number;
  /** Its hit points stand at the edge of the screen; empty and "0" for no. */
  showHurtDmg?: string;
  /** Kind and sounds of monsters on the map; the tables have no columns for them. */
  type?: number;
  atkSound?: string;
  beatenSound?: string;
  /** 1 for those that no hunt looks for. */
  specialType?: number;
  /** The cell where they live. */
  gridX?: number;
  gridY?: number;
}
