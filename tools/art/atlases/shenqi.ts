export { relicScreen as pictures } from '../ui/relics';
