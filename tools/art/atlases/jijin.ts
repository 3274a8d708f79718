export { fundPictures as pictures } from '../ui/welfare';
