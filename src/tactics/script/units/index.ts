/** Commands for units: their values, sides, looks, ways and deeds. */
import type { Commands } from '../commands';
import { Script77_4d_ChangeActorState } from './Script77_4d_ChangeActorState';
import { Script79_4f_BattleActorTurn } from './Script79_4f_BattleActorTurn';
import { Script80_50_BattleActorAction } from './Script80_50_BattleActorAction';
import { Script85_55_BattleActorRelive } from './Script85_55_BattleActorRelive';
import { Script107_6b_CallMagic } from './Script107_6b_CallMagic';

export const units: Commands = {
  77: Script77_4d_ChangeActorState,
  79: Script79_4f_BattleActorTurn,
  80: Script80_50_BattleActorAction,
  85: Script85_55_BattleActorRelive,
  107: Script107_6b_CallMagic,
};
