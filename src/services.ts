/**
 * Modules find each other here where they don't import each other: an owner adds itself, a caller names it. Callers do
 * so for three kinds of owners: those in a layer above, the pages and controllers of another feature, and the way out
 * of the game (`HttpManager`, `TADataManager`), in whose place tests put others. All else is imported.
 *
 * The owner declares its entry beside its class:
 *
 *     declare module '../services' { interface Services { Payment: typeof Payment } }
 *     services.Payment = Payment;
 *
 * The caller says `services.Payment` at the moment of use, when all modules have been loaded. Only code that also runs
 * in tests and tools that load a part of the game, or in the first moments of the page, says `services.Payment?.` and
 * goes on without.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every owner adds its own entry
export interface Services {}

export const services = {} as Services;

/**
 * The newer screens by their ids. Each adds itself beside its class; `viewData` is the type of the data that it is
 * opened with.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every screen adds its own entry
export interface Views {}

/** Owners of which there is one object. */
export type Single = {
  [Name in keyof Services]: Services[Name] extends { getInstance(): object } ? Name : never;
}[keyof Services];

/** The object of an owner that a table names. */
export const oneOf = (name: Single): object | undefined =>
  (services[name] as { getInstance(): object } | undefined)?.getInstance();
