export { expedition as pictures } from '../ui/expedition';
