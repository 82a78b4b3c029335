/** Other clothes for heroes: some for one hero alone, and one for each hero by his kind of soldier. */
import type { SkinEntry, SkinRow, Table } from '../../../src/state/rows';
import { chineseNumber, table } from '../build';
import { type FixedEffect, fixedEffectId } from '../equipment/effects';
import { sheetOf } from './actors';
import { heroKinds } from './classes';
import { people } from './people';
import { heroId, heroNames } from './roster';

/** First number of the sheets and portraits of skins. */
const FIRST_SHEET = 4000;
const sheet = (id: number) => `$${FIRST_SHEET + id}_1`;

/**
 * First numbers of the heroes' armour, of the clothes that belong to one hero, and of the heroes' usual looks. They are
 * in players' data, so they never change.
 */
const FIRST_ARMOUR = 91;
const FIRST_OWN = 1000;
const FIRST_PLAIN = 2000;

/** The hero's usual look. It is free, so that he can always go back to it. */
const plainSkin = (id: number): SkinEntry => ({
  id: FIRST_PLAIN + id,
  name: '本来面目',
  face: '',
  character: sheetOf(id),
  skinSeid: [],
  unLockConditionText: '',
});

/** Clothes that belong to one hero. Prices are whole hundreds of ingots. */
const OWN: Readonly<Record<string, readonly [name: string, effect: FixedEffect, price: number]>> = {
  明月: ['明月·踏雪', '月华', 300],
  赵云: ['赵云·白龙', '龙胆', 600],
  关羽: ['关羽·武圣', '青龙', 600],
  诸葛亮: ['诸葛亮·星落', '鹤羽', 600],
  貂蝉: ['貂蝉·拜月', '绝影', 500],
  小乔: ['小乔·听雨', '兵法', 500],
};

const ownSkins = (name: string, id: number): SkinEntry[] => {
  const own = OWN[name];
  if (!own) return [];
  const [title, effect, price] = own;
  return [
    {
      id: FIRST_OWN + id,
      name: title,
      face: String(FIRST_SHEET + id),
      character: sheet(id),
      skinSeid: [fixedEffectId(effect)],
      unLockConditionText: `花费元宝${chineseNumber(price / 100)}百`,
      unLockItem: 'yuanbao',
      unLockItemCount: price,
    },
  ];
};

/** The armour of the fifth star, which every hero can wear once he has it. */
const careerSkin = (name: string, id: number): SkinEntry => {
  const [, kind] = people[name]!;
  const top = heroKinds[kind].names[4];
  return {
    id: FIRST_ARMOUR + id,
    name: top,
    face: '',
    character: sheet(heroNames.length + id),
    skinSeid: [],
    unLockConditionText: `升职为${top}`,
    unLockCareerName: [top],
  };
};

export const skins: Table<SkinRow> = table(
  heroNames.map((name) => {
    const actorId = heroId(name);
    return {
      actorId,
      personelSkin: [plainSkin(actorId), ...ownSkins(name, actorId)],
      careerSkin: [careerSkin(name, actorId)],
    };
  }),
);
