/*
 * Puts two finished pictures into one list, calling both makers anew each time.
 */
import { worn } from '../ui/heroScreen';
import { lookStage } from '../ui/looks';

export const pictures = () => [worn(), lookStage()];
