/** The first tab of a hero: his values, their parts, and the ways to raise them. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { ViewController } from '../../../app/screens/ViewController';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { experienceOf } from '../../../party/heroes/heroText';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds, LEADER } from '../../../state/ids';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { HeroShown } from '../page/HeroInfoController';
import type { UI_Hero_infoUI } from '../page/UI_Hero_infoUI';
import { type AttributeRow, PropertyPanel, UI_Hero_info_tishikuangUI } from './PropertyPanel';

type Key = 'atk' | 'def' | 'ints' | 'intsdef' | 'burst' | 'fortune';

interface Attribute {
  /** Id of the fruit that raises the attribute, and its index among the fruits that the hero has eaten. */
  fruit: number;
  eaten: number;
  /** Number of the attribute's name in the UI texts of group 80. The fruit's name is the next one. */
  text: number;
  usual: string;
  fruitName: string;
  /** Name of the attribute in the tactics mode. */
  other: string;
}

const ATTRIBUTES: Readonly<Record<Key, Attribute>> = {
  atk: { fruit: itemIds.atkFruit, eaten: 2, text: 3, usual: '物攻', fruitName: '武力果', other: '攻击' },
  def: { fruit: itemIds.defFruit, eaten: 3, text: 5, usual: '物防', fruitName: '耐力果', other: '防御' },
  ints: { fruit: itemIds.intsFruit, eaten: 4, text: 7, usual: '法攻', fruitName: '智力果', other: '精神' },
  intsdef: { fruit: itemIds.intsdefFruit, eaten: 5, text: 9, usual: '法防', fruitName: '灵力果', other: '法防' },
  burst: { fruit: itemIds.burstFruit, eaten: 6, text: 11, usual: '速度', fruitName: '敏捷果', other: '爆发' },
  fortune: { fruit: itemIds.fortuneFruit, eaten: 7, text: 13, usual: '幸运', fruitName: '幸运果', other: '士气' },
};

const text = (index: number, usual: string) => Functions.getMultilingualString(80, index, usual);
const isFighting = () => services.BattleManager.getIsInBattle();

/** Life and mana of a hero. An invasion has its own record of them, which may be larger than the hero can have. */
function lifeOf(hero: HeroShown): { hp: number; mp: number } {
  const { isManZuRuQin, manZuRuQinActorsHPMP: roster } = GameDataManager;
  const isOnRoster = hero.isActor() && isManZuRuQin && roster?.typeName === isManZuRuQin;
  const { hp, mp } = (isOnRoster && roster.actors?.find(({ actorID }) => actorID === hero._actorId)) || hero;
  return { hp: Math.min(hp, hero.mhp), mp: Math.min(mp, hero.mmp) };
}

export class HeroInfoProperty {
  private readonly panel = new PropertyPanel();
  private readonly _tishikuang = new UI_Hero_info_tishikuangUI();
  private _actorData!: HeroShown;
  private _isPlayer = true;

  constructor(
    private readonly _controller: HeroInfoPropertyController,
    private readonly _parent: UI_Hero_infoUI,
  ) {
    this.panel.Button_info.onClick(this, this.showTishiKuang);
    this.panel.Button_addMilk.onClick(this, this.addMilkCallBack);
    this.panel.Panel_tip.Button_info_close.onClick(this, this.closeButtonInfo);
    this._tishikuang.Button_close.onClick(this, this.closeTishiKuang);
  }

  destroy(): void {
    this.panel.Panel_tip.destroy();
    this.panel.destroy();
    this._tishikuang.destroy();
  }

  displayHeroProperty(hero: HeroShown, isPlayer: boolean): void {
    this._actorData = hero;
    this._isPlayer = isPlayer;
    this._parent.open(this.panel);
    this.displayProPerty();
    this.setHeroInfo();
  }
  hideProperty(): void {
    this.panel.visible = false;
  }

  // ---------------------------------------------------------------- life, experience, origin

  displayProPerty(): void {
    const hero = this._actorData;
    const panel = this.panel;
    const { hp, mp } = lifeOf(hero);
    panel.Panel_tip.removeSelf();
    panel.figure.wear(hero.battlerImgName());
    panel.Text_number_hp.text = `${hp}/${hero.mhp}`;
    panel.ProgressBar_hp.value = hp / hero.mhp;
    panel.Text_number_mp.text = `${mp}/${hero.mmp}`;
    panel.ProgressBar_mp.value = mp / hero.mmp;
    if ('_profile' in hero) this.showHero(hero);
    else this.showEnemy(hero);
    const free = !isFighting() && !this._isPlayer;
    panel.Button_add.visible = free && (hero._actorId !== LEADER || !!Functions.getLeaderCanEatExp());
    panel.Button_add.onClick(null, () => this._controller.eatFriut(itemIds.expFruit));
    if (!free) panel.Button_addMilk.visible = false;
  }

  private showHero(hero: Extract<HeroShown, { _profile: unknown }>): void {
    const panel = this.panel;
    const { words, share } = experienceOf(hero);
    const origin = Functions.findSoulMapInfo(hero._actorId);
    panel.Text_number_ep.text = words;
    panel.ProgressBar_ep.value = share;
    panel.Text_describle.text = hero._profile;
    panel.Text_get.text = origin;
    panel.image_heart_1.visible = hero._actorId !== LEADER && Functions.isRPG();
    panel.Text_haogancount.text = String(GameDataManager.$gameDicMilk.getMilk(hero._actorId, LEADER));
    panel.Button_addMilk.visible = origin !== Functions.getMultilingualString(59, 3, '活动获得');
  }

  private showEnemy(enemy: Exclude<HeroShown, { _profile: unknown }>): void {
    const panel = this.panel;
    const row = enemy.enemy();
    panel.Text_number_ep.text = '';
    panel.ProgressBar_ep.value = 1;
    panel.Text_describle.text = String(row.profile ?? '');
    panel.Text_get.text = row.general ? Functions.findSoulMapInfo(Number(row.actorid)) : text(2, '无');
    panel.image_heart_1.visible = false;
  }

  // ---------------------------------------------------------------- the six values

  setHeroInfo(): void {
    const panel = this.panel;
    const isMapMode = Functions.isRPG();
    this.setHeroAttibute(panel.Atk_Panel, 'atk');
    this.setHeroAttibute(panel.Def_Panel, 'def');
    this.setHeroAttibute(panel.Ints_Panel, 'ints');
    this.setHeroAttibute(panel.Intsdef_Panel, isMapMode ? 'intsdef' : 'fortune');
    this.setHeroAttibute(panel.Burst_Panel, 'burst');
    this.setHeroAttibute(panel.Fortune_Panel, 'fortune');
    panel.Fortune_Panel.visible = isMapMode;
  }

  setHeroAttibute(row: AttributeRow, key: Key): void {
    const hero = this._actorData;
    const { fruit, eaten, other } = ATTRIBUTES[key];
    const isMapMode = Functions.isRPG();
    row.Text2.text = String(hero[key]);
    row.Att_text.text = String(hero[`${key}Base`]);
    if (!isMapMode) row.Text_proper.text = other;
    if (!isMapMode && key === 'fortune') row.Text_btn.text = '幸运';
    row.Att_Button.mouseEnabled = hero.isActor();
    row.Att_Button.onClick(this, this.touchButtonBuff, key);
    row.Eat_Button.visible = !isFighting() && !this._isPlayer;
    const hungry = hero.plusAttribute[eaten]! < Number(Functions.getHeroCanEatEveryFruitNum());
    row.Eat_Button.onClick(null, () => {
      if (isMapMode) this.showEatFriutView(key);
      else if (hungry) this._controller.eatFriut(fruit);
      else this.haveEatenFill();
    });
  }

  /** Shows the parts of a value's growth, and how many fruits the hero can take. */
  touchButtonBuff(key: Key): void {
    const hero = this._actorData as Extract<HeroShown, { _profile: unknown }>;
    const { text: name, usual, fruitName, other, eaten } = ATTRIBUTES[key];
    const isMapMode = Functions.isRPG();
    const ability = isMapMode ? text(name, usual) : other;
    const fruit = text(name + 1, fruitName);
    const career = Number(hero.currentClass()?.[key] ?? 0);
    const bones = isMapMode ? hero.getPinjieGrowth() * hero[`${key}Base`] : hero.getHeroGrowthUp();
    const total = hero.plusAttribute.reduce((sum, count) => sum + count, 0);
    const [from, growth] = isMapMode ? [text(16, '根骨'), text(17, '成长：')] : ['品阶', '成长：'];
    const lines: readonly (readonly [name: string, value: string])[] = [
      [ability + text(15, '成长：'), (bones + career).toFixed(2)],
      [from + ability + growth, bones.toFixed(2)],
      [text(18, '职业') + ability + text(19, '成长：'), career.toFixed(2)],
      [`${text(20, '已使用') + fruit}: `, hero.plusAttribute[eaten] + text(21, '个')],
      isMapMode
        ? ['六维果使用上限：', `${total}/${hero._level * (Functions.getAtrributeLevelLimit() || 100)}`]
        : [`${fruit}使用上限`, String(Functions.getHeroCanEatEveryFruitNum())],
    ];
    const tips = this.panel.Panel_tip;
    lines.forEach(([line, value], index) => {
      tips.names[index]!.text = line;
      tips.values[index]!.text = value;
    });
    playChoice();
    showScreen(tips, () => this.closeButtonInfo());
  }
  closeButtonInfo(): void {
    playClose();
    this.panel.Panel_tip.removeSelf();
  }

  showEatFriutView(type: Key): void {
    const actorData = this._actorData as Game_Actor;
    ViewController.getInstance().openView(ViewConst.Popup.HEROUSEFRUITVIEW, { actorData, type });
  }
  haveEatenFill(): void {
    toast('果子已经吃饱了');
  }

  // ---------------------------------------------------------------- gifts, and how to win heroes

  addMilkCallBack(): void {
    if (ObjectManager.$gameParty.treasureItems().length)
      services.EquipMenuController.getInstance().showTreasureItems(this._actorData._actorId);
    else toast(text(22, '无珍宝道具'));
  }
  showTishiKuang(): void {
    playChoice();
    this._tishikuang.Label_content.text = String(Functions.getDescriptionString(2));
    showScreen(this._tishikuang, () => this.closeTishiKuang());
  }
  closeTishiKuang(): void {
    playClose();
    this._tishikuang.removeSelf();
  }
}

export class HeroInfoPropertyController {
  static readonly getInstance = perLogin(() => new HeroInfoPropertyController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: HeroShown;
  private _HeroInfoProperty: HeroInfoProperty | null = null;

  init(parent: UI_Hero_infoUI, actorData: HeroShown): void {
    this._parent = parent;
    this._actorData = actorData;
  }
  setActorData(actorData: HeroShown): void {
    this._actorData = actorData;
  }
  showProperty(isPlayer: boolean): void {
    this._HeroInfoProperty ??= new HeroInfoProperty(this, this._parent);
    this._HeroInfoProperty.displayHeroProperty(this._actorData, isPlayer);
  }
  /** Shows the tab again, unless the player has turned to another one. */
  showAgain(): void {
    if (this._HeroInfoProperty && this._parent.Button_property.selected) this.showProperty(false);
  }
  hideProperty(): void {
    this._HeroInfoProperty?.hideProperty();
  }
  remove(): void {
    this._HeroInfoProperty?.destroy();
    this._HeroInfoProperty = null;
  }
  eatFriut(itemID: number): void {
    services.EatFruitController.getInstance().eatFruit(itemID, this._actorData as Game_Actor);
  }
}

declare module '../../../services' {
  interface Services {
    HeroInfoPropertyController: typeof HeroInfoPropertyController;
  }
}
services.HeroInfoPropertyController = HeroInfoPropertyController;
