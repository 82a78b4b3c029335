/** Base of the readers for weapons and armour: rows, and the texts of their effects. */
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { EquipRow } from '../../state/rows';
import { CMath } from '../util/CMath';
import { descriptionRun, effectLine, effectNameAndInfo } from './effectTexts';
import { RowCopies } from './RowCopies';

export class EquipCfg extends RowCopies<EquipRow> {
  /** Texts of the active special effects, then the fixed effects, then one line for each random effect. */
  protected traitsOf(id: number | string): string[] {
    const row = this.copyOf(id);
    if (!row) return [];
    const { $dataSpecialMap, $dataFixEffectMap } = GameDataManager;
    const special = String(row.seid ?? '')
      .split('&')
      .map((seid) => $dataSpecialMap?.get(Number(seid)))
      .filter((effect) => effect?.realize === 1 && effect.img !== 0)
      .map((effect) => effectNameAndInfo(effect!));
    const fixed = (row.fixeffect ?? [])
      .map((effectId) => $dataFixEffectMap?.get(Number(effectId)))
      .filter((effect) => effect !== undefined)
      .map((effect) => {
        const value = effect.traits[0]?.valuemax ?? 0;
        return effectLine(effect, value, value);
      });
    const random = Array.from({ length: row.randomEffectCount || 0 }, (_, index) => {
      const text = Functions.getMultilingualString(57, 1, '随机特性');
      return descriptionRun(text + CMath.getInstance().toChinesNum(index + 1));
    });
    return [...special, ...fixed, ...random];
  }
}

export class WeaponsCfg extends EquipCfg {
  constructor() {
    super(() => GameDataManager.$dataWeapons);
  }
  getWeaponsCfg(): EquipRow[] {
    return this.copies();
  }
  getWeaponsItemCfgById(id: number | string): EquipRow | undefined {
    return this.copyOf(id);
  }
  getWeaponTraitsById(id: number | string): string[] {
    return this.traitsOf(id);
  }
}

export class ArmorsCfg extends EquipCfg {
  constructor() {
    super(() => GameDataManager.$dataArmors);
  }
  getArmorsCfg(): EquipRow[] {
    return this.copies();
  }
  getArmorsItemCfgById(id: number | string): EquipRow | undefined {
    return this.copyOf(id);
  }
  getArmorsTraitsById(id: number | string): string[] {
    return this.traitsOf(id);
  }
}
