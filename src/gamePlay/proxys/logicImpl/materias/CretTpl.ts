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
  /** Kind and sounds of monsters on the map; the tables have no columns for them. */
  type?: number;
  atkSound?: string;
  beatenSound?: string;
}
