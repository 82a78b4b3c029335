/**
 * Access to modules that can't be imported. Each adds itself here, and others use it by its name. There are three kinds
 * of them: modules in a higher layer, pages and controllers of another feature, and connections to the outside
 * (`HttpManager`, `TADataManager`), which tests replace. Everything else is imported.
 *
 * A module declares its entry beside its class:
 *
 *     declare module '../services' { interface Services { Payment: typeof Payment } }
 *     services.Payment = Payment;
 *
 * Others write `services.Payment` where they use it, and not at the top of a file: by then, all modules are loaded.
 * Code that also runs without some modules writes `services.Payment?.` instead: in tests, in tools that load a part of
 * the game, and at the very start of the page.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every module adds its own entry
export interface Services {}

export const services = {} as Services;

/**
 * The newer screens by their ids. Each adds its entry beside its class, whose field `viewData` holds what the screen is
 * opened with.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every screen adds its own entry
export interface Views {}

/** Names of classes with a single object. */
export type SingletonName = {
  [Name in keyof Services]: Services[Name] extends { getInstance(): object } ? Name : never;
}[keyof Services];

/** The single object of a class that is known only by its name, as in the list of what scripts can use. */
export const singletonOf = (name: SingletonName): object | undefined =>
  (services[name] as { getInstance(): object } | undefined)?.getInstance();
