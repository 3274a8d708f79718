export { passPictures as pictures } from '../ui/pass';
