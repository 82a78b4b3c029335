/** The player's two magic weapons as the server last sent them, and the values that screens derive from them. */
import { withoutRoundingError } from '../../../engine/base/num';
import type { WeaponState } from '../../../net/routes/heroes';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import type { SpecialEffectRow } from '../../../state/rows';
import { GrailCfg } from './GrailCfg';
import { GraileffectCfg, SpecialEffectEffect } from './grailTables';

export type GrailItemData = WeaponState;
export type SkillState = WeaponState['grailState'][number];

/** Progress of a skill. */
export interface SkillSummary {
  id: number;
  stageIndex: number;
  /** Level within the stage. */
  level: number;
  levelmax: number;
  canLevelUp: boolean;
  canBreak: boolean;
  isFullLevel: boolean;
}

const levelIn = (state: SkillState, stage: number) => Number(state[`level${stage}`] ?? 0);
const mostIn = (state: SkillState, stage: number) => Number(state[`levelMax${stage}`] ?? 0);

/** An amount as the lines of effects show it. */
export const gain = (name: string, amount: number) => `${name}: <font color='#119303'>${amount}</font>`;

export class GrailDataManage {
  static readonly getInstance = perLogin(() => new GrailDataManage());
  private grails: GrailItemData[] = [];

  setGrailData(list: readonly GrailItemData[]): void {
    this.grails = list.map((grail) => ({ ...grail }));
  }

  getGrailItemDataByTypeId(type: number): GrailItemData | undefined {
    return this.grails.find(({ grailID }) => grailID === type);
  }
  getGrailCommonData(type: number): GrailItemData | undefined {
    return this.getGrailItemDataByTypeId(type);
  }
  getGrailItemStateById(type: number, id: number): SkillState | undefined {
    return this.getGrailItemDataByTypeId(type)?.grailState.find((state) => state.id === id);
  }

  /** Progress of a skill. One that the server hasn't sent is not learned, and can't be. */
  getGrailSkillData(type: number, id: number): SkillSummary {
    const state = this.getGrailItemStateById(type, id) ?? { id, stageNow: 1, canLevelUp: false };
    const stageIndex = state.stageNow;
    const level = levelIn(state, stageIndex);
    const levelmax = mostIn(state, stageIndex);
    const required = GrailCfg.getInstance().getUnlockGraiIds(id);
    return {
      id,
      stageIndex,
      level,
      levelmax,
      canLevelUp: !!state.canLevelUp,
      canBreak:
        levelmax > 0 &&
        level === levelmax &&
        required.every((other) => this.getGrailItemStateById(type, other)?.stageNow === stageIndex + 1),
      isFullLevel: levelmax > 0 && level >= levelmax && !mostIn(state, stageIndex + 1),
    };
  }

  /** The sum of all skills, in a line for each effect. */
  getGrailAttrDataByTypeId(type: number): string {
    const cfg = GrailCfg.getInstance();
    const totals = new Map<number, number>();
    for (const state of this.getGrailItemDataByTypeId(type)?.grailState ?? []) {
      for (let stage = 1; stage <= state.stageNow; stage++) {
        for (const { effectid } of cfg.getGrailEffectItemCfgById(state.id, stage)) {
          const { effectNumber = Number.NaN } = cfg.getLevelAttrNum(state.id, stage, effectid, levelIn(state, stage));
          totals.set(effectid, withoutRoundingError((totals.get(effectid) ?? 0) + effectNumber));
        }
      }
    }
    return [...totals]
      .sort(([one], [other]) => one - other)
      .filter(([, total]) => total > 0)
      .map(([id, total]) => `${gain(GraileffectCfg.getInstance().getItemCfgById(id)?.name ?? '', total)}<br>`)
      .join('');
  }

  getUseGrailData(): GrailItemData | undefined {
    return this.grails.find(({ isUsed }) => isUsed);
  }
  getGraildSpecialEffectIds(): number[] {
    return (this.getUseGrailData()?.grailState ?? []).flatMap((state) =>
      Array.from({ length: state.stageNow }, (_, index) => index + 1).flatMap((stage) =>
        GrailCfg.getInstance().getSpecialEffectIds(state.id, stage, levelIn(state, stage)),
      ),
    );
  }
  getGraildSpecialEffectCfgs(): SpecialEffectRow[] {
    return this.getGraildSpecialEffectIds().flatMap((id) => SpecialEffectEffect.getInstance().getItemCfgById(id) ?? []);
  }
}

declare module '../../../services' {
  interface Services {
    GrailDataManage: typeof GrailDataManage;
  }
}
services.GrailDataManage = GrailDataManage;
