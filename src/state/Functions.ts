/** The shared look-ups of the whole game; each of the classes that it stands on holds one group of them. */
import { ClockFunctions } from './functions/ClockFunctions';

export class Functions extends ClockFunctions {}
