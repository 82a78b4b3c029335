/** Special effects that a unit holds by their type, merged with each other, and what they add to its abilities. */
import { unbuilt } from '../unbuilt';

export const UnitEffectMap = unbuilt<{
  addSpecialEffect(iSeidId: number, iSkillAddNum?: number, iBuffLoadAndUnLoad?: number): Map<number, number> | number[];
  SetAbilityOrRoundSeidEffect(
    iType: number,
    baseAbility: Map<number, number>,
    iAbilityType: number,
    iBuffLoadAndUnLoad: number,
  ): Map<number, number>;
  LoadBuffExtraSeid(iSeidId: number, iEffectNum: number): void;
  UnLoadBuffExtraSeid(iSeidId: number, bEnableErase?: boolean): void;
  clearSpecialEffect(): void;
  isHadSpecial(iTypeId: number): boolean;
  getSpecialInt(iTypeId: number): number;
  getSpecialMap(iTypeId: number): number[];
  setSeidAddAbility(iType: number, iAddNum: number, iAddType: number): void;
  getSeidAddAbility(iType: number, iAddType: number, bOnlySelf?: boolean): number;
  setSeidAddThouAbility(iType: number, iAddNum: number, iAddType: number): void;
  getSeidAddThouAbility(iType: number, iAddType: number, bOnlyNum: boolean): number;
  resetHpOrMp(iType: number, bResetCurNum: boolean): void;
  resetHpOrMpBySpecial(iType: number, bResetCurNum: boolean): void;
  addActorHasSeid(seid: number): void;
  isHaveSeidFromType(typeid: number): boolean;
  getSpecialEffectFromType(typeid: number): number[][];
  getSeidArrFromType(typeid: number): number[];
  isHaveSeid(seid: number): boolean;
  objinArrar(obj: { seid: number }): boolean;
  getSpecialAbility(seid: number): void;
  getAllSeid(): number[];
  getAllSeidelementnum(element: number): number;
}>();
