/** What a unit wears, and all the effects that its gear, job and surroundings bring. */
import { unbuilt } from '../unbuilt';

export const UnitGear = unbuilt<{
  SetDefaultGood(good_type: number, isGoodSet?: boolean): void;
  updateDefaultGoodLevel(good_level: number, good_level_special: number): void;
  setGoodAddLevel(): number;
  UpdataGoodEffect(iOpenTerrainSuit?: number): void;
  clearGoodEffect(): void;
  GetSuitEffect(): void;
  getTotalAbility(number: number): number;
  AddGoodAttr(itid: number, power: number): void;
}>();
