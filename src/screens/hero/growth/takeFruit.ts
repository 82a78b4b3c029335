/** Books the fruit that a hero has eaten: his new values, and perhaps a new level. */
import type { ReplyOf } from '../../../net/routes';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import type { FruitAttribute, ItemRow } from '../../../state/rows';
import { HeroRedPoint } from '../HeroRedPoint';
import { levelGain, levelValues } from '../rise/levelGain';

type Eaten = Extract<ReplyOf<'game/actoruseitem'>, { state: 0 }>['data'];

/** Indexes of the attributes among the fruits that a hero has eaten. */
const PLACES: Readonly<Record<FruitAttribute, number>> = { atk: 2, def: 3, ints: 4, intsdef: 5, burst: 6, fortune: 7 };

/** Value of an attribute after this many more fruits. The hero's percentages raise the fruit's gain, too. */
export function withFruit(hero: Game_Actor, type: FruitAttribute, count: number): number {
  const eaten = hero.plusAttribute;
  hero.plusAttribute = eaten.map((fruits, index) => (index === PLACES[type] ? fruits + count : fruits));
  const value = hero[type];
  hero.plusAttribute = eaten;
  return value;
}

export function takeFruit(hero: Game_Actor, fruit: ItemRow | undefined, eaten: Eaten): void {
  const { plusAttribute, plusAttributeStandard, hero: now, realCount } = eaten;
  const { _actorId: roleID, _name: roleName } = hero;
  const { TADataManager } = services;
  const before = levelValues(hero);
  if (hero._level < now.lv) TADataManager.trackDeal('hero_level_up', { roleID, roleName, roleLevel: now.lv });
  TADataManager.trackDeal('hero_power_up', {
    roleID,
    roleName,
    fruitID: fruit?.id,
    fruitNum: realCount,
    fruitName: fruit?.name,
  });
  hero.resetPluseAttribute(plusAttribute);
  hero.resetPluseAttributeStandard(plusAttributeStandard);
  hero.setLevel(now.lv);
  hero.resetEXP(now.exp);
  hero.fruitObj = now.fruitObj;
  hero.initSkills();
  hero.gainHp(hero.mhp);
  hero.gainMp(hero.mmp);
  ObjectManager.$gameActors.mirrorActor(roleID);
  ObjectManager.$gameParty.loseUserItem(fruit, realCount);
  const page = services.HeroInfoController.getInstance();
  // The player may have closed the page before a late reply.
  if (page.isExistLayer()) page.refreshHeroInfo();
  if (now.lv > before.level) {
    page.rise({ words: '武将升级', ...levelGain(before, levelValues(hero)) }, () =>
      services.HeroInfoPropertyController.getInstance().showAgain(),
    );
  }
  HeroRedPoint.getInstance().resetActorRedPoint(hero._actorId, () => {
    page.refreshButtonRedPoint();
    services.MainMenuController.getInstance().showHeroRedPoint();
  });
}
