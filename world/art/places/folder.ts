/** Addresses of one folder of the game's common files, and the names in them. */
export function folder(path: string, ending: string) {
  const matches = new RegExp(`^GameResource/${path}/(.+)\\.${ending}$`);
  return {
    matches,
    address: (name: string | number) => `GameResource/${path}/${name}.${ending}`,
    name: (address: string) => matches.exec(address)?.[1] ?? '',
  };
}
