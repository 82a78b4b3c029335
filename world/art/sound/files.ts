/** Builds and reads the addresses of sounds. */

/** Name of a file without its folder and ending. */
export const nameIn = (address: string) => decodeURIComponent(/([^/]+)\.\w+$/.exec(address)![1]!);

export const inFolder = (folder: string) => new RegExp(`(^|/)audio/${folder}/[^/]+\\.(mp3|m4a|ogg|wav)$`);

export const listed = (folder: string, names: readonly string[], ending: string) =>
  names.map((name) => `GameResource/audio/${folder}/${name}.${ending}`);
