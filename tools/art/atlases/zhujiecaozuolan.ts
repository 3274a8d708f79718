export { bottomBar as pictures } from '../ui/home';
