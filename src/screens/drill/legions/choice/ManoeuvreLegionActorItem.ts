/** List entry for a hero who may lead the legion. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { caption, headFrame, Image, label } from '../../../../engine/index';
import type { Game_Actor } from '../../../../party/heroes/Game_Actor';
import { MemberCard, PICTURE, TEXTS } from './MemberCard';

const text = (key: string, value: number) => LanguageManager.getlocal(`ManoeuvreLegionActorItem${key}`, [value]);

export class ManoeuvreLegionActorItem extends MemberCard<Game_Actor> {
  private readonly level = caption().at({ name: 'level' });
  private readonly fight = label({ size: 26, color: 'seal', fit: TEXTS }).at({ name: 'fight' });

  constructor() {
    super();
    this.show(headFrame({ icon: new Image().at({ name: 'icon' }), size: PICTURE }), this.level, this.fight);
  }

  protected override draw(hero: Game_Actor): void {
    this.title = hero.name;
    this.icon = hero.FaceName();
    this.quality.selectedIndex = hero.getQuality();
    this.level.text = text('Level', hero.level);
    this.fight.text = text('Fight', hero.getActorCE());
  }

  protected override pick(game_Actor: Game_Actor): void {
    MessageHelper.event(MessageConst.MASSAGE_MANOEURE_LEGION_ACTOR, { game_Actor, isSelect: this.isSelect });
  }
}
