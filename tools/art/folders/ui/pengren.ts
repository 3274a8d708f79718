export { seals as pictures } from '../../ui/ranks';
