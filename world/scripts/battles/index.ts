/** All wars: the great ones at the places of their numbers, then those that can be fought again and again. */
import type { BattlePlan } from '../battle';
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
import { patrols } from './patrols';
import { redCliffs } from './redCliffs';
import { wuchao } from './wuchao';

export const battles: readonly BattlePlan[] = [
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
];

export const wars: readonly BattlePlan[] = [...battles, ...patrols];
