/** The wardrobe of one hero: a tap shows a skin, the button puts it on or buys it. */
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { loadFace } from '../../../app/resources/addresses';
import { showScreen } from '../../../app/screens/openScreens';
import { StringUtil } from '../../../app/util/StringUtil';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import type { List } from '../../../engine/widgets/List';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { SkinEntry } from '../../../state/rows';
import { portraitOf } from '../cards/HeroCard';
import type { Hero } from '../roster/HeroMainData';
import type { HeroSkinController } from './HeroSkinController';
import { isCareer } from './isCareer';
import { type SkinCell, SkinPanel } from './SkinPanel';

const text = (index: number, usual: string) => Functions.getMultilingualString(83, index, usual);
/** Id of the look that a hero has from the beginning. It can't be chosen. */
const BORN_WITH = 1;

/** The currency of a skin as an item, and the player's amount of it. */
function currencyOf({ unLockItem }: SkinEntry): { item: number; held: number } {
  const player = GameDataManager.$playerInfo!;
  if (unLockItem === 'yuanbao') return { item: itemIds.yuanbao, held: player.yuanbao };
  if (unLockItem === 'gold') return { item: itemIds.coins, held: player.gold };
  const item = Number(unLockItem);
  return { item, held: ObjectManager.$gameParty.GetItemNumberById(item) };
}

type Offer = 'wear' | 'buy' | 'locked';

export class HeroSkinLayer {
  private readonly panel = new SkinPanel();
  private shown: SkinEntry | null = null;

  constructor(
    private readonly _controller: HeroSkinController,
    private readonly hero: Hero,
  ) {
    this.panel.Button_close.onClick(null, () => _controller.remove());
    this.panel.Button_Accept.onClick(this, this.Accept);
  }

  destroy(): void {
    this.panel.destroy();
  }

  displaySkin(): void {
    const { panel, hero } = this;
    const worn = this._controller.getCurrentskin();
    const index = this._controller.getIndex();
    const { personelSkin = [], careerSkin = [] } = this._controller.getPiFudata() ?? {};
    showScreen(panel, () => this._controller.remove());
    panel.Text_level_pifu.text = String(hero._level);
    panel.Text_race_pifu.text = UtilsFunction.getArmType(hero._classId) ?? '';
    panel.Text_zhanli_pifu.text = text(1, '战力：') + hero.getActorCE(true);
    this.bind(panel.list_pifu_special, personelSkin, worn && !isCareer(worn) ? index : undefined);
    this.bind(panel.list_pifu_career, careerSkin, worn && isCareer(worn) ? index : undefined);
    // The skin that the player has just looked at or bought stays in view.
    const shown = this.shown ?? worn ?? careerSkin[0];
    if (shown) this.showSkinMore(shown);
  }

  private bind(list: List<SkinCell>, skins: readonly SkinEntry[], worn: number | undefined): void {
    list.renderHandler = (cell, index) => {
      const skin = skins[index]!;
      cell.figure.wear(skin.character);
      cell.figure.gray = !this._controller.getIsLock(skin);
      cell.Text_name.text = skin.name;
      cell.Text_current_pifu.visible = index === worn;
      cell.seleted_border.visible = skin.id === this.shown?.id;
    };
    list.clickHandler = (index) => this.showSkinMore(skins[index]!);
    list.array = skins;
  }

  /** Tells what the player can do with a skin. */
  private offerOf(skin: SkinEntry): Offer {
    if (isCareer(skin)) return this._controller.getIsLock(skin) ? 'wear' : 'locked';
    if (this._controller.getIsBuy(skin)) return 'wear';
    if (skin.unLockVariableIndex) return 'locked';
    return skin.unLockItem || skin.unLockItemCount ? 'buy' : 'wear';
  }

  showSkinMore(skin: SkinEntry): void {
    const { panel, hero } = this;
    const offer = this.offerOf(skin);
    const born = String(GameDataManager.getActorsData(hero._actorId)?.faceName ?? '');
    const camp = UtilsFunction.getCompImageName(Number(GameDataManager.getActorsData(hero._actorId)?.camp ?? 0));
    this.shown = skin;
    panel.card.show(portraitOf(loadFace(skin.face || born)), hero.name, hero.getQuality(), camp, hero._classId);
    for (const figure of panel.figures) figure.wear(skin.character);
    panel.Text_face.text = skin.face ? text(2, '有') : text(3, '无');
    panel.Text_effects.text = this._controller.getSkinEffect(skin).join('\n') || '没有属性加成';
    const canAct = skin.id !== BORN_WITH;
    panel.Button_Accept.visible = canAct && offer !== 'locked';
    panel.Button_Accept.label = offer === 'buy' ? text(12, '解 锁') : text(4, '使 用');
    panel.currency_Icon.visible = canAct && offer === 'buy';
    panel.Text_unlock.visible = canAct;
    panel.Text_unlock.text = { wear: text(5, '已解锁'), locked: skin.unLockConditionText, buy: '' }[offer];
    if (offer === 'buy') {
      const { item, held } = currencyOf(skin);
      const short = StringUtil.getNumberFourByWan;
      panel.currency_Icon.skin = Functions.getItemImage(item, 'item');
      panel.Text_unlock.text = `${short(skin.unLockItemCount ?? 0)}/${short(held)}`;
    }
    panel.list_pifu_special.refresh();
    panel.list_pifu_career.refresh();
    if (offer === 'wear' && !this._controller.getIsBuy(skin)) this._controller.register(skin);
  }

  private Accept(): void {
    const skin = this.shown;
    if (!skin) return;
    if (this.offerOf(skin) === 'buy') this.askPrice(skin);
    else if (this._controller.getIsBuy(skin)) this._controller.toUse(skin);
    // A free skin can't be worn before the server has registered it.
    else this._controller.register(skin);
  }
  private askPrice(skin: SkinEntry): void {
    const { item } = currencyOf(skin);
    const money: Readonly<Record<string, string>> = { yuanbao: text(13, '元宝'), gold: text(14, '铜币') };
    const currency = money[skin.unLockItem ?? ''] ?? GameDataManager.$dataItems[item]?.name ?? '';
    const question = `${text(15, '你将花费')}${skin.unLockItemCount ?? 0}${text(16, '的')}${currency}${text(17, '解锁皮肤 ')}${skin.name}`;
    TipsLayer.getInstance().showConfirmDialog(question, () => this._controller.toLock(skin));
  }
}
