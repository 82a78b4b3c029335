/** Look-ups and small functions for the whole game, under a single name. */
import { services } from '../services';
import * as clock from './functions/clock';
import * as config from './functions/config';
import * as equipment from './functions/equipment';
import * as heroes from './functions/heroes';
import * as items from './functions/items';

export const Functions = { ...config, ...clock, ...items, ...equipment, ...heroes };

declare module '../services' {
  interface Services {
    Functions: typeof Functions;
  }
}
services.Functions = Functions;
