/** File types, and the way in which each is read. */

/** Form in which a file is read before it is decoded. */
export type FileForm = 'text' | 'binary' | 'image';

export type FileType = 'json' | 'text' | 'binary' | 'image' | 'atlas' | 'skeleton' | 'font' | 'sound';

export const FORMS: Readonly<Record<FileType, FileForm>> = {
  json: 'text',
  text: 'text',
  atlas: 'text',
  skeleton: 'text',
  image: 'image',
  binary: 'binary',
  font: 'binary',
  sound: 'binary',
};

const ENDINGS: readonly (readonly [FileType, string])[] = [
  ['image', 'png jpg jpeg webp gif bmp'],
  ['sound', 'mp3 wav ogg m4a'],
  ['font', 'ttf otf woff woff2'],
  ['json', 'json'],
  ['text', 'txt'],
  ['atlas', 'atlas'],
  ['skeleton', 'sk'],
];
const BY_ENDING = new Map(ENDINGS.flatMap(([type, endings]) => endings.split(' ').map((ending) => [ending, type])));

export function typeOf(address: string): FileType {
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(address)?.[1]?.toLowerCase() ?? '';
  return BY_ENDING.get(ending) ?? 'binary';
}

const REMOTE = /^(?:[a-z][a-z\d+.-]*:|\/\/)/i;

/** Reads a file of the game, or of another server by its full address. */
export async function fetchFile(
  address: string,
  form: FileForm,
  send: (url: string) => Promise<Response> = fetch,
): Promise<unknown> {
  // Names of own files may contain spaces and "#", which have to be encoded.
  const response = await send(REMOTE.test(address) ? address : encodeURI(address).replaceAll('#', '%23'));
  if (!response.ok) throw new Error(`the server answered ${response.status}`);
  if (form === 'text') return response.text();
  if (form === 'binary') return response.arrayBuffer();
  const file = await response.blob();
  const head = await file.slice(0, HEAD).arrayBuffer();
  return Object.assign(await createImageBitmap(file), { scale: scaleIn(head) });
}

/** Bytes at the beginning of a picture file that may hold its scale: the number of its pixels per stage pixel. */
export const HEAD = 80;

export const scaleIn = (head: ArrayBuffer | Uint8Array): number =>
  Number(/Scale.([\d.]+);/s.exec(new TextDecoder('latin1').decode(head))?.[1] ?? 1);
