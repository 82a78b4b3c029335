/** Types of live objects, whose classes belong to higher layers than this folder. */
import type { Services } from '../../services';

/** Instance type of the class that is registered in `services` under this name. */
export type Live<Name extends string> = Name extends keyof Services
  ? Services[Name] extends abstract new (
      ...values: never[]
    ) => infer Instance
    ? Instance
    : never
  : // biome-ignore lint/suspicious/noExplicitAny: a class that has not added itself is unknown here
    any;
