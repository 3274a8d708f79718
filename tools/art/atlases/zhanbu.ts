export { divination as pictures } from '../ui/divination';
