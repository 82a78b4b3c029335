/** All commands of event lists by their codes. Codes without a command only mark positions in a list. */
import { battleCommands } from './battles';
import type { CommandHandler } from './command';
import { flowCommands } from './flow';
import { heroCommands } from './heroes';
import { messageCommands } from './messages';
import { movementCommands } from './movement';
import { screenCommands } from './screen';
import { scriptCommands } from './scripts';
import { valueCommands } from './values';

const commands = {
  ...messageCommands,
  ...flowCommands,
  ...valueCommands,
  ...movementCommands,
  ...screenCommands,
  ...heroCommands,
  ...battleCommands,
  ...scriptCommands,
};

export const handlers: ReadonlyMap<number, CommandHandler> = new Map(
  Object.entries(commands).map(([name, handler]) => [Number(name.slice('command'.length)), handler]),
);
