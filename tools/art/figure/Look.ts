/** All that the figure recipes need to know about one hero or monster. */
export interface Look {
  sex: 'male' | 'female';
  /** Colours "#rrggbb". */
  skin: string;
  hair: string;
  robe: string;
  under: string;
  trim: string;
  hairStyle: HairStyle;
  headDress: HeadDress;
  outfit: Outfit;
  weapon: Weapon;
  mood: Mood;
  beard: Beard;
  /** Colour of the cloak; none when empty. */
  cloak: string;
}

export type HairStyle =
  'loose' | 'topknot' | 'ponytail' | 'buns' | 'bob' | 'wild' | 'bald' | 'high';
export type HeadDress =
  | 'none'
  | 'crown'
  | 'pin'
  | 'scholar'
  | 'helmet'
  | 'band'
  | 'flower'
  | 'straw'
  | 'horns'
  | 'ears'
  | 'phoenix'
  | 'beads';
export type Outfit = 'robe' | 'armour' | 'jacket' | 'gown';
export type Weapon =
  | 'none'
  | 'sword'
  | 'spear'
  | 'staff'
  | 'fan'
  | 'bow'
  | 'lute'
  | 'gourd'
  | 'brush'
  | 'axe'
  | 'lantern'
  | 'umbrella'
  | 'flute'
  | 'whisk'
  | 'ladle';
export type Mood = 'calm' | 'bold' | 'merry' | 'stern';
export type Beard = 'none' | 'long' | 'short';
