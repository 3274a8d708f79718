const mostCharacters = 5;

/** The name of an item as far as a cell has room for it. */
export function shortName(name: string): string {
  return name.length > mostCharacters ? `${name.slice(0, mostCharacters - 1)}...` : name;
}
