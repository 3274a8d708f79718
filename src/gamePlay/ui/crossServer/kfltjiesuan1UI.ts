import { view } from '#engine';
import { inMiddle } from '../kit/frames';
import { resultSize, seriesResult } from './seriesParts';

/** A series in the ring was won. */
export class kfltjiesuan1UI extends view(
  'kfltjiesuan1',
  seriesResult('img_won.png'),
  inMiddle(resultSize.width, resultSize.height),
) {}
