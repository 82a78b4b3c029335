/** Turns names into addresses of one of the game's folders, and back. */
export function folder(path: string, ending: string) {
  const matches = new RegExp(`^GameResource/${path}/(.+)\\.${ending}$`);
  return {
    matches,
    address: (name: string | number) => `GameResource/${path}/${name}.${ending}`,
    name: (address: string) => matches.exec(address)?.[1] ?? '',
  };
}
