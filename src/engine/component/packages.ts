/**
 * Registry of packages. A package is a module that registers its items here: component classes, clips and pictures of
 * the newer screens. "ui://Package/item" can stand wherever an address is expected.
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

/** Packages are looked up by the last part of a path, ignoring case. */
const keyOf = (name: string): string => name.slice(name.lastIndexOf('/') + 1).toLowerCase();

/**
 * Adds items to a package; several modules may do so. `files` are atlases and sounds that `loadPackage` loads together
 * with the pictures among the items.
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
 * Loads the files of packages. `done` runs on a later frame, with false when one of the packages does not exist. A
 * missing file is no failure.
 */
export function loadPackage(names: string | readonly string[], done: (ok: boolean) => void): void {
  const wanted = typeof names === 'string' ? [names] : names;
  const unknown = wanted.filter((name) => !packages.has(keyOf(name)));
  for (const name of unknown) console.warn(`There is no package ${name}`);
  const files = wanted.flatMap((name) => packages.get(keyOf(name))?.files ?? []);
  loader.load(files, () => done(unknown.length === 0));
}

/** Replaces the class of an item by one that extends it. */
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
  const object = Extension ? construct(Extension) : typeof source === 'string' ? new Image(source) : makeFrom(source);
  addresses.set(object, urlKey(url));
  return object as T;
}

export function createObjectFromUrl<T extends DisplayNode = DisplayNode>(url: string): T | null {
  const [, packageName = '', item = ''] = /^ui:\/\/([^/]+)\/(.+)$/.exec(url) ?? [];
  return createObject<T>(packageName, item);
}

/** Address of the item from which an object was made; "" for an object from no package. */
export const itemOf = (object: DisplayNode): string => addresses.get(object) ?? '';

/** Normalized address of an item: the case of the package's name does not matter. */
export function urlKey(url: string): string {
  const [packageName = '', ...item] = url.replace(/^ui:\/\//, '').split('/');
  return `ui://${packageName.toLowerCase()}/${item.join('/')}`;
}

/** Creates an object, then runs its `onConstruct`. */
export function construct<T extends DisplayNode>(Class: AnyClass<T>): T {
  const object: T & { onConstruct?(): void } = new Class();
  object.onConstruct?.();
  return object;
}

/** Like `construct`, but also takes a function that creates the object. */
export function makeFrom<T extends DisplayNode>(source: AnyClass<T> | (() => T)): T {
  return isNodeClass(source) ? construct(source) : (source as () => T)();
}

const isNodeClass = <T extends DisplayNode>(source: AnyClass<T> | (() => T)): source is AnyClass<T> =>
  source.prototype instanceof DisplayNode;
