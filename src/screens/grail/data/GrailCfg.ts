/** Reads the skills of both magic weapons: their conditions, stages, and the effects of each level. */

import { LanguageManager } from '../../../app/util/LanguageManager';
import { withoutRoundingError } from '../../../engine/base/num';
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { GrailRow } from '../../../state/rows';
import { SpecialEffectEffect } from './grailTables';

type Id = number | string;
type LevelEffect = GrailRow['leveleffect'][number];

/** Ids of effects whose entries name special effects instead of amounts. */
const SPECIAL = [21, 22];
const isSpecial = ({ effectid }: LevelEffect) => SPECIAL.includes(effectid);

const valuesOf = ({ effectnumber }: LevelEffect) => String(effectnumber).split('&').map(Number);

export class GrailCfg extends TableReader<GrailRow> {
  constructor() {
    super(() => GameDataManager.$grail);
  }

  getAllCfg(): GrailRow[] {
    return this.all();
  }
  getItemCfgById(id: Id): GrailRow | undefined {
    return this.find('id', id);
  }
  getItemCfgByType(type: Id): GrailRow[] {
    return this.all().filter(({ grailtype }) => grailtype == type);
  }

  getGrailStage(id: Id, stage: number): GrailRow['stage'][number] | undefined {
    return this.getItemCfgById(id)?.stage.find(({ stageid }) => stageid === stage);
  }
  getGrailEffectItemCfgById(id: Id, stage: number): LevelEffect[] {
    return this.getItemCfgById(id)?.leveleffect.filter(({ stageid }) => stageid === stage) ?? [];
  }
  getGrailEffectLevelEffectCfgById(id: Id, stage: number, effectid: number): LevelEffect | undefined {
    return this.getGrailEffectItemCfgById(id, stage).find((entry) => entry.effectid === effectid);
  }

  /**
   * Sum of an effect up to a level, or, with `isNextLevel`, the part of this level alone. Undefined after the last one.
   */
  getLevelAttrNum(
    id: Id,
    stage: number,
    effectid: number,
    level: number,
    isNextLevel = false,
  ): { effectid: number; effectNumber: number | undefined } {
    const entry = this.getGrailEffectLevelEffectCfgById(id, stage, effectid);
    if (!entry || isSpecial(entry) || level <= 0) return { effectid, effectNumber: 0 };
    const values = valuesOf(entry).slice(0, level);
    if (values.length < level) return { effectid, effectNumber: undefined };
    return {
      effectid,
      effectNumber: isNextLevel ? values.at(-1) : withoutRoundingError(values.reduce((sum, value) => sum + value)),
    };
  }

  getUnlockGraiIds(id: Id): number[] {
    return this.getItemCfgById(id)?.unlock?.grailid ?? [];
  }
  getUnlockSkillName(id: Id): string {
    const names = this.getUnlockGraiIds(id).flatMap((required) => this.getItemCfgById(required)?.name ?? []);
    return names.length
      ? LanguageManager.getlocal('MagicWeaponInfoViewUnlockCondition', [names.join(',')])
      : LanguageManager.getlocal('MagicWeaponInfoViewNoneUnlock');
  }

  /** Special effects that a stage gives up to a level. */
  getSpecialEffectIds(id: Id, stage: number, level: number): number[] {
    return this.getGrailEffectItemCfgById(id, stage)
      .filter(isSpecial)
      .flatMap((entry) => valuesOf(entry).slice(0, level).filter(Boolean));
  }

  /** Names and texts of the special effects that a stage gives at its end, whatever level the skill has now. */
  getSpecialSkillName(id: Id, stage: number): string {
    const lines = this.getGrailEffectItemCfgById(id, stage)
      .filter(isSpecial)
      .flatMap(
        (entry) => SpecialEffectEffect.getInstance().getItemCfgById(valuesOf(entry).findLast(Boolean) ?? 0) ?? [],
      )
      .map(({ sename, Info1 }) => `${sename}:${Info1}<br>`);
    return lines.join('') || LanguageManager.getlocal('MagicWeaponInfoViewSpecialSkillNoneName');
  }
}
