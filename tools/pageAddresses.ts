import { type NetworkInterfaceInfo, networkInterfaces } from 'node:os';

type Place = Pick<NetworkInterfaceInfo, 'address' | 'family' | 'internal'>;

const everywhere = ['0.0.0.0', '[::]'];

/**
 * Where browsers find a server that listens at an address. One that listens everywhere is found in each
 * network of this machine, also by the phones there.
 */
export function pageAddresses(
  address: string,
  networks: Readonly<Record<string, Place[] | undefined>> = networkInterfaces(),
): string[] {
  if (!everywhere.includes(new URL(address).hostname)) return [address];
  const places = Object.values(networks).flatMap((ofOne) => ofOne ?? []);
  const outer = places.filter(({ family, internal }) => family === 'IPv4' && !internal);
  const hosts = outer.length > 0 ? outer.map((place) => place.address) : ['localhost'];
  return hosts.map((hostname) => Object.assign(new URL(address), { hostname }).href);
}
