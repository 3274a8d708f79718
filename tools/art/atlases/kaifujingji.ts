export { packPictures as pictures } from '../ui/welfare';
