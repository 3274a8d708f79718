export { townLayers as pictures } from '../../scenery/town';
