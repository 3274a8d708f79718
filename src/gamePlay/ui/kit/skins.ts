/** A picture of the base UI with the borders that stay as they are when it is stretched. */
export interface Skin {
  skin: string;
  /** "top,right,bottom,left" */
  sizeGrid: string;
}

const skin = (name: string, sizeGrid: string): Skin => ({ skin: `ui/baseUI/${name}`, sizeGrid });

/** The stretchable grounds, frames and bars that scenes are built from. */
export const skins = {
  /** Lacquered wood around paper: the frame of every window. */
  window: skin('window_frame.png', '90,90,90,90'),
  /** Paper in a thin frame: message boxes and tips. */
  dialog: skin('dialog.png', '80,80,80,80'),
  titleBar: skin('title_bar.png', '0,110,0,110'),
  /** Grounds inside windows, from light to dark. */
  row: skin('row.png', '20,20,24,20'),
  paper: skin('panel_paper.png', '24,24,28,24'),
  inset: skin('panel_inset.png', '14,14,14,14'),
  dark: skin('panel_dark.png', '44,44,44,44'),
  strip: skin('strip.png', '0,30,0,30'),
  /** Ground of a row of numbers; the second one for every other row. */
  attribute: skin('tongjidi.png', '10,100,10,10'),
  attributeLight: skin('tongjidi1.png', '10,100,10,10'),
  slot: skin('slot.png', '20,20,20,20'),
  selected: skin('img_select.png', '30,30,30,30'),
  coinPlate: skin('coin_plate.png', '0,30,0,30'),
  inputDark: skin('input.png', '14,14,14,14'),
  inputPaper: skin('input_paper.png', '14,14,14,14'),
  /** Two looks one under the other: normal and selected. */
  tab: skin('tab.png', '0,30,0,30'),
  tabWide: skin('tab_wide.png', '0,30,0,30'),
  barBack: skin('bar_back.png', '0,14,0,14'),
  barJade: skin('bar_jade.png', '0,10,0,10'),
  barGold: skin('bar_gold.png', '0,10,0,10'),
  barRed: skin('bar_red.png', '0,10,0,10'),
  barBlue: skin('bar_blue.png', '0,10,0,10'),
  sliderBack: skin('slider_back.png', '0,10,0,10'),
  bubble: skin('jiugongdi1.png', '5,5,5,5'),
  shade: skin('zhezhao1.png', '15,15,15,15'),
} as const;
