/** The three choices for a legion: a general, a flag, or its soldiers. */
import type { Game_Actor } from '../../../../party/heroes/Game_Actor';
import type { CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import type { FlagItemData } from '../../data/legions/FlagItemData';
import type { LegionItemData } from '../../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';

/** Types of the members, by the names that screens use to ask for them. */
interface Members {
  actor: Game_Actor;
  flag: FlagItemData;
  soldier: CustomLegionSoliderData;
}
export type ModeName = keyof Members;
export type Member = Members[ModeName];

/** The edited legion as it was (null for a new one), and the flag that is chosen for it. */
export interface Edited {
  legionData: LegionItemData | null;
  flagSelfId?: number | null;
}

interface Mode<Of> {
  heading: string;
  hint: string;
  empty: string;
  /** Name of the card in the drill's package. */
  item: string;
  /** Scale of the chosen cards, which also stand closer together. */
  scale: number;
  columnGap: number;
  most(): number;
  idOf(member: Of): number;
  candidates(chosen: readonly Of[], edited: Edited): Of[];
}

const drill = () => ManoeuvreDataBranchManage.getInstance();

const modes: { readonly [Name in ModeName]: Mode<Members[Name]> } = {
  actor: {
    heading: '选择统帅',
    hint: '一军一帅，点选其他武将即可更换',
    empty: '没有空闲的武将',
    item: 'legionActorItem',
    scale: 0.85,
    columnGap: -37,
    most: () => 1,
    idOf: (hero) => hero.actorId(),
    candidates: (chosen, { legionData }) =>
      drill().getLegionActorData(
        chosen.map((hero) => hero.actorId()),
        legionData,
      ),
  },
  flag: {
    heading: '选择军旗',
    hint: '点选旗帜可查看效果',
    empty: '没有空闲的旗帜，可在旗坊炼制',
    item: 'legionFlagItem',
    scale: 1,
    columnGap: 0,
    most: () => 1,
    idOf: ({ selfID }) => selfID,
    candidates: (chosen, { legionData }) =>
      drill().getLegionFlagData(
        chosen.map(({ selfID }) => selfID),
        legionData,
      ),
  },
  soldier: {
    heading: '选择士卒',
    hint: '同种士兵在所有军团中的总数有上限，军旗可使其多带',
    empty: '没有空闲的士兵',
    item: 'legionSoldierItem',
    scale: 0.77,
    columnGap: -70,
    most: () => ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['legionpositionlimit'] ?? 0,
    idOf: ({ id }) => id,
    candidates: (chosen, { legionData, flagSelfId }) =>
      drill().getLegionSoldierData(
        chosen,
        legionData,
        flagSelfId,
        legionData && drill().getLegionDataById(legionData.legionID),
      ),
  },
};

/** The mode with this name. The types can't say that its members are of the kind that the caller has. */
export const modeOf = (name: ModeName) => modes[name] as unknown as Mode<Member>;
