export { heroScreen as pictures } from '../ui/heroScreen';
