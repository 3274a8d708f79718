/** The picture of a button while it is selected: "day.png" has "day_1.png". */
export function selectedPicture(picture = ''): string {
  return `${picture.split('.', 1)[0]}_1.png`;
}
