export { battlegrounds as pictures } from '../scenery/battlegrounds';
