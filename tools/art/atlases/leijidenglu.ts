export { loginPictures as pictures } from '../ui/welfare';
