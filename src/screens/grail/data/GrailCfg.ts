/** The skills of both magic weapons: what each of their levels gives, and what they ask for. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { GrailRow } from '../../../state/rows';
import { SpecialEffectEffect } from './grailTables';

type Id = number | string;
type LevelEffect = GrailRow['leveleffect'][number];

/** Entries of these effects name special effects in place of amounts. */
const SPECIAL = [21, 22];
const isSpecial = ({ effectid }: LevelEffect) => SPECIAL.includes(effectid);

const valuesOf = ({ effectnumber }: LevelEffect) => String(effectnumber).split('&').map(Number);

/** Sums of tenths, without what is lost in adding them. */
export const exact = (value: number) => Number(value.toFixed(6));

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

  /** What an effect comes to at a level, or what that level alone adds; no value past the last level. */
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
    return { effectid, effectNumber: isNextLevel ? values.at(-1) : exact(values.reduce((sum, value) => sum + value)) };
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

  /** Special effects that a stage has given up to a level. */
  getSpecialEffectIds(id: Id, stage: number, level: number): number[] {
    return this.getGrailEffectItemCfgById(id, stage)
      .filter(isSpecial)
      .flatMap((entry) => valuesOf(entry).slice(0, level).filter(Boolean));
  }

  /** What a stage gives at its end, whatever level the skill has. */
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
