/** The shared look-ups of the whole game; each of the classes that it stands on holds one group of them. */
import { services } from '../services';
import { HeroFunctions } from './functions/HeroFunctions';

export class Functions extends HeroFunctions {}

declare module '../services' {
  interface Services {
    Functions: typeof Functions;
  }
}
services.Functions = Functions;
