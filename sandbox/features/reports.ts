import { Feature } from '../Feature';

/** The client reports its milestones and its errors, and expects nothing back. */
export default new Feature().onWeb('/statistics.php', () => '').onWeb('/errorLog.php', () => '');
