export { combinePieces as pictures } from '../ui/combine';
