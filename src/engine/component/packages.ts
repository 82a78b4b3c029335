/**
 * The parts of the newer screens by package and name. A package is a module that registers its items here: component
 * classes, clips and pictures. "ui://Package/item" names one of them wherever an address is asked for.
 */
import type { AnyClass } from '../base/registry';
import { DisplayNode } from '../display/DisplayNode';
import { loader } from '../loader/loader';
import { Image } from '../widgets/Image';

/** A class, a function that makes the item, or the address of a picture. */
export type PackageItem = AnyClass<DisplayNode> | (() => DisplayNode) | string;

interface Package {
  items: Readonly<Record<string, PackageItem>>;
  files: readonly string[];
}

const packages = new Map<string, Package>();
const extensions = new Map<string, AnyClass<DisplayNode>>();
const addresses = new WeakMap<DisplayNode, string>();

/** A package is known by its name and by every path that ends with it, in any letter case. */
const keyOf = (name: string): string => name.slice(name.lastIndexOf('/') + 1).toLowerCase();

/**
 * `files` are loaded with the pictures among the items before the first item is made: atlases, sounds. Several modules may
 * bring items to one package.
 */
export function definePackage(name: string, items: Package['items'], files: readonly string[] = []): void {
  const pictures = Object.entries(items).flatMap(([item, source]) =>
    typeof source === 'string' ? [[item, source]] : [],
  );
  for (const [item, address] of pictures) loader.alias(`ui://${name}/${item}`, address!);
  const earlier = packages.get(keyOf(name));
  packages.set(keyOf(name), {
    items: { ...earlier?.items, ...items },
    files: [...(earlier?.files ?? []), ...files, ...pictures.map(([, address]) => address!)],
  });
}

/**
 * Loads the files of the packages and keeps them. `done` runs on a later frame, with false when there is no such package;
 * a file that is missing only leaves its pictures out.
 */
export function loadPackage(names: string | readonly string[], done: (ok: boolean) => void): void {
  const wanted = typeof names === 'string' ? [names] : names;
  const unknown = wanted.filter((name) => !packages.has(keyOf(name)));
  for (const name of unknown) console.warn(`There is no package ${name}`);
  const files = wanted.flatMap((name) => packages.get(keyOf(name))?.files ?? []);
  loader.load(files, () => done(unknown.length === 0));
}

/** Lets another class be made whenever the item is asked for; it derives from the item's own. */
export function setExtension(url: string, Class: AnyClass<DisplayNode>): void {
  extensions.set(urlKey(url), Class);
}

export function createObject<T extends DisplayNode = DisplayNode>(packageName: string, item: string): T | null {
  const source = packages.get(keyOf(packageName))?.items[item];
  if (!source) {
    console.warn(`There is no item ${item} in package ${packageName}`);
    return null;
  }
  const url = `ui://${packageName}/${item}`;
  const Extension = extensions.get(urlKey(url));
  const made = Extension ? construct(Extension) : typeof source === 'string' ? new Image(source) : produce(source);
  addresses.set(made, urlKey(url));
  return made as T;
}

export function createObjectFromUrl<T extends DisplayNode = DisplayNode>(url: string): T | null {
  const [, packageName = '', item = ''] = /^ui:\/\/([^/]+)\/(.+)$/.exec(url) ?? [];
  return createObject<T>(packageName, item);
}

/** The item that an object was made as; "" for one that comes from no package. */
export const itemOf = (object: DisplayNode): string => addresses.get(object) ?? '';

/** One form for every spelling of an item's address. */
export function urlKey(url: string): string {
  const [packageName = '', ...item] = url.replace(/^ui:\/\//, '').split('/');
  return `ui://${packageName.toLowerCase()}/${item.join('/')}`;
}

/** Makes an object and tells it when all its children exist. */
export function construct<T extends DisplayNode>(Class: AnyClass<T>): T {
  const object: T & { onConstruct?(): void } = new Class();
  object.onConstruct?.();
  return object;
}

/** The same for a class or for a function that makes the object itself. */
export function produce<T extends DisplayNode>(source: AnyClass<T> | (() => T)): T {
  return isNodeClass(source) ? construct(source) : (source as () => T)();
}

const isNodeClass = <T extends DisplayNode>(source: AnyClass<T> | (() => T)): source is AnyClass<T> =>
  source.prototype instanceof DisplayNode;
