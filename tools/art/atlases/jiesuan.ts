export { results as pictures } from '../ui/results';
