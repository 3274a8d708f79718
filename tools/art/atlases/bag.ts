export { bag as pictures } from '../ui/popups';
