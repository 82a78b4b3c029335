/** Effects of a piece: innate, fixed and random ones, and those into which the random ones can be recast. */
import { effectLine, effectNameAndInfo, fallText, riseText } from '../../../app/readers/effectTexts';
import { StringUtil } from '../../../app/util/StringUtil';
import { random, randomBelow } from '../../../engine/base/random';
import { GameDataManager } from '../../../state/GameDataManager';
import type { EffectRow, EquipStats, InstEffect } from '../../../state/rows';
import { idsOf } from '../../../things/idsOf';
import type { BagDataManage } from '../BagDataManage';
import type { EquipsItemData, OwnEffect, RecastCandidate } from './types';

const RATE = 2;
const NUMBER = 3;

const rounded = (value: number) => Math.floor(value + 0.5);
const strengthOf = (effect: InstEffect) => Number(effect.traits?.[0]?.value ?? 0);

const randomRow = ({ seid, randomType }: InstEffect): EffectRow | null =>
  GameDataManager.$randomeffect.find((row) => row?.seid == seid && row.randomType == randomType) ?? null;
const fixedRow = ({ seid }: InstEffect): EffectRow | null =>
  GameDataManager.$dataFixEffectMap?.get(Number(seid)) ?? null;

const isSame = (one: EffectRow, other: EffectRow) => one.seid === other.seid && one.randomType === other.randomType;

/** Effects of a piece with their rows and texts. An effect without a row is left out. */
function ownEffects(effects: EquipStats['fixEffect'], isFix: boolean): OwnEffect[] {
  const rowOf = isFix ? fixedRow : randomRow;
  return (effects ?? []).flatMap((effect) => {
    const data = effect && rowOf(effect);
    if (!data) return [];
    const value = strengthOf(effect);
    return [{ data, isFix, value, entry: effectLine(data, value) }];
  });
}

function rangeLine(effect: EffectRow): string {
  const { valuemin = 0, valuemax = 0 } = effect.traits[0] ?? {};
  const share = (value: number) => StringUtil.formatNumberToPercent(Math.abs(value));
  if (effect.effectType === RATE) {
    const text = `${share(valuemin)}~${share(valuemax)}`;
    return `${effectNameAndInfo(effect)}&nbsp;${(valuemin > 0 ? riseText : fallText)(text)}`;
  }
  if (effect.effectType === NUMBER)
    return `${effectNameAndInfo(effect)}&nbsp;${riseText(`${rounded(valuemin)}~${rounded(valuemax)}`)}`;
  return '';
}

/** Draws a value from the range of an effect. */
function drawValue(effect: EffectRow): RecastCandidate {
  const { valuemin = 0, valuemax = 0 } = effect.traits[0] ?? {};
  const part = random();
  const unit = { [RATE]: 100, [NUMBER]: 1 }[effect.effectType as number];
  if (!unit) return { effect, value: 0, effectValue: 0 };
  const [from, to] = [valuemin * unit, valuemax * unit];
  const value = rounded(from + part * (to - from));
  return { effect, value, effectValue: value / unit };
}

export const BagEffects = {
  getEffectTraitsByEffect(effect: EffectRow, value: number): string {
    return effectLine(effect, value);
  },
  getEquipSelfEffect({ fixEffect, randomEffects }: EquipStats): OwnEffect[] {
    return [...ownEffects(fixEffect, true), ...ownEffects(randomEffects, false)];
  },
  getEquipSelfEffectByEquipData(piece: EquipStats): string[] {
    const innate = idsOf(piece.seid).flatMap((id) => {
      const effect = GameDataManager.$dataSpecialMap?.get(id);
      return effect?.realize === 1 && effect.img !== 0 ? [effectNameAndInfo(effect)] : [];
    });
    return [...innate, ...this.getEquipSelfEffect(piece).map(({ entry }) => entry)];
  },
  /** Lines for a piece's own effects, followed by those of its suit. */
  getEquipEffectByEquipData(piece: EquipsItemData): string[] {
    return [...this.getEquipSelfEffectByEquipData(piece), ...this.getEquipSuitEffectByEquipData(piece)];
  },

  // ---------------------------------------------------------------- recasting

  /** Effects from which the random ones of a piece are drawn. */
  getgetEquipRandomEffect({ randomeffect }: EquipStats): EffectRow[] {
    return (randomeffect ?? []).flatMap((type) =>
      GameDataManager.$randomeffect.filter((row): row is EffectRow => row?.randomType == type),
    );
  },
  getEquipRandomEffectEntry(piece: EquipStats): string[] {
    return this.getgetEquipRandomEffect(piece).map(rangeLine);
  },
  getRandomSelfEffect({ randomEffects }: EquipStats): EffectRow[] {
    return (randomEffects ?? []).flatMap((effect) => (effect && randomRow(effect)) ?? []);
  },
  /**
   * Draws different effects that the piece doesn't have yet. If fewer than `count` are left, it returns all of them.
   */
  getRandomResetAttributeEffect(piece: EquipStats, count: number): RecastCandidate[] {
    const ownEffects = this.getRandomSelfEffect(piece);
    let free = this.getgetEquipRandomEffect(piece).filter((row) => !ownEffects.some((effect) => isSame(effect, row)));
    const candidates: RecastCandidate[] = [];
    while (free.length && candidates.length < count) {
      const effect = free[randomBelow(free.length)]!;
      candidates.push(drawValue(effect));
      free = free.filter((row) => !isSame(row, effect));
    }
    return candidates;
  },
} satisfies ThisType<BagDataManage>;
