import { expect, test } from 'vitest';
import { pageAddresses } from './pageAddresses';

const place = (address: string, family: 'IPv4' | 'IPv6' = 'IPv4', internal = false) => {
  return { address, family, internal };
};
const loopback = { lo: [place('127.0.0.1', 'IPv4', true), place('::1', 'IPv6', true)] };
const home = { wlan0: [place('192.168.1.5'), place('fe80::5', 'IPv6')] };
const work = { eth0: [place('10.0.0.7')] };

test.each<[string, Parameters<typeof pageAddresses>[1], string[]]>([
  ['http://127.0.0.1:8080/', home, ['http://127.0.0.1:8080/']],
  ['http://192.168.1.9:8080/', home, ['http://192.168.1.9:8080/']],
  ['http://0.0.0.0:8080/', home, ['http://192.168.1.5:8080/']],
  ['http://[::]:80/', { ...home, ...work }, ['http://192.168.1.5/', 'http://10.0.0.7/']],
  ['http://0.0.0.0:8080/', {}, ['http://localhost:8080/']],
])('a server that listens at %s', (address, networks, pages) => {
  expect(pageAddresses(address, { ...loopback, ...networks })).toEqual(pages);
});
