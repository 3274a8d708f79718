export { crystal as pictures } from '../ui/crystal';
