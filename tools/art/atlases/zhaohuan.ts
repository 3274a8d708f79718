export { summonPictures as pictures } from '../ui/summon';
