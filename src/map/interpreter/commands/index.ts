/** Every command of event lists by its code. Codes that are not here only mark places in a list. */
import { battleCommands } from './battles';
import type { Commands } from './command';
import { flowCommands } from './flow';
import { heroCommands } from './heroes';
import { messageCommands } from './messages';
import { movementCommands } from './movement';
import { screenCommands } from './screen';
import { scriptCommands } from './scripts';
import { valueCommands } from './values';

export const commands: Commands = {
  ...messageCommands,
  ...flowCommands,
  ...valueCommands,
  ...movementCommands,
  ...screenCommands,
  ...heroCommands,
  ...battleCommands,
  ...scriptCommands,
};
