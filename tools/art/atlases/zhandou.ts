export { speech as pictures } from '../ui/popups';
