/** The shared look-ups of the whole game; each of the classes that it stands on holds one group of them. */
import { services } from '../services';
import { ClockFunctions } from './functions/ClockFunctions';

export class Functions extends ClockFunctions {}

declare module '../services' {
  interface Services {
    Functions: typeof Functions;
  }
}
services.Functions = Functions;
