export { heroPages as pictures } from '../ui/heroes';
