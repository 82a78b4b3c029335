/** Types of live objects. Their classes stand in layers above the store. */
import type { Services } from '../../services';

/** An object of the class that has added itself to the services under this name. */
export type Live<Name extends string> = Name extends keyof Services
  ? Services[Name] extends abstract new (
      ...values: never[]
    ) => infer Instance
    ? Instance
    : never
  : // biome-ignore lint/suspicious/noExplicitAny: a class that has not added itself is unknown here
    any;
