/** What a hero has become by the fruit that he has eaten. */
import type { ReplyOf } from '../../../net/routes';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import { HeroRedPoint } from '../HeroRedPoint';

type Eaten = Extract<ReplyOf<'game/actoruseitem'>, { state: 0 }>['data'];

export function takeFruit(hero: Game_Actor, fruit: ItemRow | undefined, eaten: Eaten): void {
  const { plusAttribute, plusAttributeStandard, hero: now, realCount } = eaten;
  const { _actorId: roleID, _name: roleName } = hero;
  const { TADataManager } = services;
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
  ObjectManager.getGame_Party().loseUserItem(fruit, realCount);
  const page = services.HeroInfoController.getInstance();
  page.refreshHeroInfo();
  HeroRedPoint.getInstance().resetActorRedPoint(hero._actorId, () => {
    page.refreshButtonRedPoint();
    services.MainMenuController.getInstance().showHeroRedPoint();
  });
}
