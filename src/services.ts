/**
 * Where modules find each other against the direction of their imports: an owner adds itself, a caller names it.
 *
 * The owner declares its entry beside its class:
 *
 *     declare module '../services' { interface Services { Payment: typeof Payment } }
 *     services.Payment = Payment;
 */
// biome-ignore lint/suspicious/noEmptyInterface: every owner adds its own entry
export interface Services {}

export const services = {} as Services;

/** The same by its name, for callers that may come before the owner: tests, tools and the first moments of the page. */
export const service = <Name extends keyof Services>(name: Name): Services[Name] => services[name];

/** Owners of which there is one object. */
export type Single = {
  [Name in keyof Services]: Services[Name] extends { getInstance(): object } ? Name : never;
}[keyof Services];

export const instanceOf = <Name extends Single>(name: Name) =>
  (services[name] as { getInstance(): object } | undefined)?.getInstance() as
    | ReturnType<Extract<Services[Name], { getInstance(): object }>['getInstance']>
    | undefined;
