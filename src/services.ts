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
