/**
 * Fields of all commands in script files. The same tables are used by the reader here and by the writer in `world/`.
 */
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
