export { wheelPictures as pictures } from '../ui/luckyWheel';
