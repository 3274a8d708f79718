export { shopPictures as pictures } from '../ui/shop';
