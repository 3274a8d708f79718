import { view } from '#engine';
import { inMiddle } from '../kit/frames';
import { resultSize, seriesResult } from './seriesParts';

/** A series in the ring was lost. */
export class kfltjiesuanUI extends view(
  'kfltjiesuan',
  seriesResult('img_lost.png'),
  inMiddle(resultSize.width, resultSize.height),
) {}
