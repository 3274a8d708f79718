export { login as pictures } from '../ui/login';
