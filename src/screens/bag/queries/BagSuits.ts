/** The suit that a piece belongs to, its other pieces, and what they bring together. */
import { effectLine } from '../../../app/readers/effectTexts';
import { hasSuitEffect, suitEffects, suitIdOf } from '../../../party/equipment/suitEffects';
import { GameDataManager } from '../../../state/GameDataManager';
import { SuiteffectCfg } from '../../../state/readers/SuiteffectCfg';
import type { EffectRow, EquipRow, EquipStats, SuitRow } from '../../../state/rows';
import { idsOf } from '../../../things/idsOf';
import type { BagDataManage } from '../BagDataManage';
import type { EquipsItemData } from './types';

export const BagSuits = {
  /** Tells whether a piece has a suit whose effect the player has opened. */
  hasSuitEffect(piece: EquipStats): boolean {
    return hasSuitEffect(piece);
  },
  getEquipSuitEffectCfg(piece: Pick<EquipStats, 'suitid'>): SuitRow[] {
    return SuiteffectCfg.getInstance().getSuitEffectCfgForId(suitIdOf(piece));
  },
  getSuitEquip({ weapon, armor }: SuitRow): EquipRow[] {
    const { $dataWeapons, $dataArmors } = GameDataManager;
    return [...idsOf(weapon).map((id) => $dataWeapons[id]), ...idsOf(armor).map((id) => $dataArmors[id])].filter(
      (row) => !!row,
    );
  },
  getFixEffectDataForSerid(ids: string): EffectRow[] {
    return idsOf(ids).flatMap((id) => GameDataManager.$dataFixEffectMap?.get(id) ?? []);
  },
  /** All effects that the suit of a piece can bring. */
  getSuitEffect(piece: EquipStats): EffectRow[] {
    return hasSuitEffect(piece) ? effectsFrom(this, piece, Number.POSITIVE_INFINITY) : [];
  },
  /** Effects of a worn piece's suit, as screens list them: all pieces of the suit on the hero count, opened or not. */
  getTakeSuitEffect(piece: EquipsItemData): EffectRow[] | null {
    if (!hasSuitEffect(piece)) return null;
    const { palyerid } = this.getNewEquip(piece);
    const [suit] = this.getEquipSuitEffectCfg(piece);
    if (palyerid === undefined || !suit) return [];
    const worn = this.getUseEquipData().filter((piece) => piece.palyerid === palyerid);
    const isWorn = ({ id, etypeId }: EquipRow) => worn.some((piece) => piece.id === id && piece.etypeId === etypeId);
    const count = this.getSuitEquip(suit).filter(isWorn).length;
    return effectsFrom(this, piece, count);
  },
  getEquipSuitEffectByEquipData(piece: EquipsItemData): string[] {
    return (this.getTakeSuitEffect(piece) ?? []).map((effect) => effectLine(effect, effect.traits[0]?.valuemax ?? 0));
  },
  /** Effects of suits as they count in battle: only for opened pieces. */
  getActorTakeEquipSuitEffect(worn: readonly (EquipStats | null)[]): EffectRow[] {
    return suitEffects(worn);
  },
} satisfies ThisType<BagDataManage>;

/** Effects of a suit with this number of pieces, from every threshold that they reach. */
const effectsFrom = (bag: BagDataManage, piece: EquipStats, pieces: number): EffectRow[] =>
  bag
    .getEquipSuitEffectCfg(piece)
    .flatMap(({ traits }) =>
      traits
        .filter(({ seid_num }) => seid_num <= pieces)
        .flatMap(({ effect_seid }) => bag.getFixEffectDataForSerid(effect_seid)),
    );
