/** All wars, in the order of their numbers. */
import { type WarPlan, warOf } from '../battle';
import { bowang } from './bowang';
import { bridge } from './bridge';
import { changban } from './changban';
import { duel } from './duel';
import { eightGates } from './eightGates';
import { firewood } from './firewood';
import { granary } from './granary';
import { guangzong } from './guangzong';
import { hulao } from './hulao';
import { orchard } from './orchard';
import { palaceDoor } from './palaceDoor';
import { patrols } from './patrols';
import { redCliffs } from './redCliffs';
import { wuchao } from './wuchao';

/** The great wars, in the order of their battlefields. */
export const greatWars: readonly WarPlan[] = [
  wuchao,
  orchard,
  duel,
  guangzong,
  granary,
  bowang,
  changban,
  bridge,
  redCliffs,
  eightGates,
  hulao,
  firewood,
  palaceDoor,
];

export const wars: readonly WarPlan[] = [...greatWars, ...patrols].toSorted((one, other) => warOf(one) - warOf(other));
