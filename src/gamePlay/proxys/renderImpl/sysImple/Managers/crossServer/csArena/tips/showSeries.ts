import { CSArenaFailPanel } from './CSArenaFailPanel';
import { CSArenaSucPanel } from './CSArenaSucPanel';
import type { PlayedSeries } from './SeriesPanel';

/** Tells how a series has ended. */
export function showSeries(series: PlayedSeries): void {
  const panel = series.res.myfinalwin ? CSArenaSucPanel : CSArenaFailPanel;
  panel.getMe().showSeries(series);
}
