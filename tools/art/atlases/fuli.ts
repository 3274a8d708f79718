export { welfarePictures as pictures } from '../ui/welfare';
