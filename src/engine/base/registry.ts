/** Classes by name: layouts as "ui." and their name, component scripts by path, views by id. */

// biome-ignore lint/suspicious/noExplicitAny: whoever asks for a name knows what its class takes
export type AnyClass<T = object> = new (...args: any[]) => T;

const classes = new Map<string, AnyClass>();

export function REG(name: string, registered: AnyClass): void {
  classes.set(name, registered);
}

export function getClass<T = object>(name: string): AnyClass<T> | undefined {
  return classes.get(name) as AnyClass<T> | undefined;
}
