/** Fields of all commands in a script's file. The reader here and the writer in `world/` use the same table. */
import { conditions } from './conditions/layouts';
import { deployment } from './deployment/layouts';
import { field } from './field/layouts';
import { flow } from './flow/layouts';
import { goods } from './goods/layouts';
import type { Layouts } from './record';
import { story } from './story/layouts';
import { talk } from './talk/layouts';
import { units } from './units/layouts';
import { values } from './values/layouts';

export const layouts: Layouts = {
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
