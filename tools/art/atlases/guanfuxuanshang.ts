export { gemDungeon as pictures } from '../ui/gemDungeon';
