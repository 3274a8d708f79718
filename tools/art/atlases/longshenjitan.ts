export { wishPictures as pictures } from '../ui/wish';
