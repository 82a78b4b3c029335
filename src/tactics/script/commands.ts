/** The class for the code of each command. A code without a class creates a command that does nothing. */
import { conditions } from './conditions/index';
import { deployment } from './deployment/index';
import { field } from './field/index';
import { flow } from './flow/index';
import { goods } from './goods/index';
import type { CommandClasses } from './Script';
import { story } from './story/index';
import { talk } from './talk/index';
import { units } from './units/index';
import { values } from './values/index';

export const commands: CommandClasses = {
  ...conditions,
  ...deployment,
  ...field,
  ...flow,
  ...goods,
  ...story,
  ...talk,
  ...units,
  ...values,
};
