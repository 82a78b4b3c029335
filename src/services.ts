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

/** The owner under a name that may not be declared yet. */
export function service<Name extends string>(name: Name) {
  // biome-ignore lint/suspicious/noExplicitAny: an owner that has not declared itself is unknown
  return (services as unknown as Record<string, unknown>)[name] as Name extends keyof Services ? Services[Name] : any;
}
