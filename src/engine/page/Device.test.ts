/*
 * Gives `Device` the names that browsers send and compares all flags that are set, so one flag too
 * many fails like a missing one.
 */
import { expect, test } from 'vitest';
import { Device } from './Device';

const webkit = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';
/**
 * Contains "Mac OS X" but not "Macintosh", the word by which a disguised tablet is looked for.
 */
const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)';
/**
 * Used for both a tablet and a computer: only 5 touch points against 0 tell them apart.
 */
const mac = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)';

test.each([
  ['phone browser', `${iPhone} ${webkit} Version/17.5 Mobile/15E148 Safari/604.1`, 0, 'IOS Safari'],
  ['chat app on a phone', `${iPhone} ${webkit} Mobile/15E148 MicroMessenger/8.0`, 0, 'IOS Weixin'],
  [
    'tablet that calls itself a Mac',
    `${mac} ${webkit} Version/17.5 Safari/605.1.15`,
    5,
    'IOS Safari Tablet',
  ],
  ['the Mac itself', `${mac} ${webkit} Version/17.5 Safari/605.1.15`, 0, 'Desktop Safari'],
  [
    'Android phone',
    'Mozilla/5.0 (Linux; Android 14; K) AppleWebKit/537.36 Chrome/126.0 MQQBrowser/15 Mobile Safari/537.36',
    5,
    'Android MobileQQBrowser',
  ],
  [
    'Android tablet',
    'Mozilla/5.0 (Linux; Android 14; K) AppleWebKit/537.36 Chrome/126.0 Safari/537.36',
    5,
    'Android Tablet',
  ],
  [
    'desktop computer',
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/126.0 Safari/537.36',
    10,
    'Desktop',
  ],
  [
    'phone that names all others too',
    'Mozilla/5.0 (Mobile; Windows Phone 8.1; Android 4.0; like iPhone OS 7_0_3) Mobile Safari/537',
    0,
    'WindowsPhone',
  ],
])('%s', (_, userAgent, maxTouchPoints, expected) => {
  const flags = Object.entries(new Device({ userAgent, maxTouchPoints }));
  const set = flags.filter(([, value]) => value).map(([name]) => name.replace('is', ''));
  // Sorted, so the expected names stand in alphabetical order, whatever the order of the fields:
  // `isTablet`, `isIOS` and `isSafari` give "IOS Safari Tablet".
  expect(set.sort().join(' ')).toBe(expected);
});
