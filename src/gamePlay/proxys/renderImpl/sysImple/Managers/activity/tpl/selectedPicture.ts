/** The picture of a button while it is selected: the same name with "_1" before the ending. */
export function selectedPicture(picture = ''): string {
  return `${picture.split('.', 1)[0]}_1.png`;
}
