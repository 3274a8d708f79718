export { dreamlandPictures as pictures } from '../ui/dreamland';
