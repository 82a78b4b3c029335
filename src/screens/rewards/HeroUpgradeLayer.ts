/** The leader before and after he has risen a level. */
import { UI_TipsUI } from '../../app/popups/layouts/UI_TipsUI';
import { loadActorLine, loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { AudioManager } from '../../app/sound/AudioManager';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { sound } from '../../engine/sound';
import type { Text } from '../../engine/text/Text';
import type { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { RewardsListLayer } from './RewardsListLayer';

const OTHER_PANELS = [
  'image_bg',
  'image_TipsWithConfirm',
  'image_GetItemTips',
  'image_CropHarvest',
  'image_GearUpgrades',
  'image_award',
];

type Values = Record<'level' | 'hp' | 'mp' | 'atk' | 'ints' | 'burst' | 'def' | 'intsdef' | 'fortune', number>;

/** Each line's value, and the text of its name where it has one in the table. */
const LINES: readonly (readonly [value: keyof Values, name: string, text?: number])[] = [
  ['level', '等级', 1],
  ['hp', 'HP'],
  ['mp', 'MP'],
  ['atk', '物攻', 2],
  ['ints', '法攻', 3],
  ['burst', '速度', 4],
  ['def', '物防', 5],
  ['intsdef', '法防', 6],
  ['fortune', '幸运', 7],
];

const heroOf = (id: number) => ObjectManager.$gameActors.actor(id);

function valuesOf(id: number): Values | null {
  const hero = heroOf(id);
  if (!hero) return null;
  const { level, mhp: hp, mmp: mp, atk, ints, burst, def, intsdef, fortune } = hero;
  return { level, hp, mp, atk, ints, burst, def, intsdef, fortune };
}

/** The map's music makes room for the fanfare and then comes back. */
function playOver(fanfare: string): void {
  const music = AudioManager.saveBgm();
  sound.playMusic(fanfare, 1, () => AudioManager.replayBgm(music));
}

export class HeroUpgradeLayer extends BaseLayer {
  private _oldLeadData: Values | null = null;
  private _actorID = LEADER;
  private _node: UI_TipsUI | null = null;

  constructor() {
    super();
    this.visible = false;
  }

  /** To be called before the new values come. */
  setOldLeadData(actorID: number): void {
    this._actorID = actorID;
    this._oldLeadData = valuesOf(actorID);
  }

  displayScreen(): void {
    const rewards = RewardsListLayer.getInstance();
    if (rewards.isBusy()) return rewards.afterwards(() => this.displayScreen());
    this._node = this.addChild(new UI_TipsUI());
    for (const name of OTHER_PANELS) {
      const panel = this._node.getChildByName(name);
      if (panel) panel.visible = false;
    }
    this.part('image_HeroUpgrade').visible = true;
    this._node.Panel_1.onClick(this, this.hideScreen);
    this.visible = true;
    showScreen(this, () => this.hideScreen());
    this.updateHeroShow();
    if (this._oldLeadData) playOver(loadActorLine('levelUp'));
  }

  private part<T extends DisplayNode>(name: string): T {
    return this._node!.getChildByName<T>(name)!;
  }

  updateHeroShow(): void {
    const before = this._oldLeadData;
    const now = valuesOf(this._actorID);
    if (!before) return this.hideScreen();
    if (!now) return;
    const hero = heroOf(this._actorID)!;
    const row = GameDataManager.getActorsData(this._actorID);
    this.part<Image>('Image_head').skin = loadFace(hero.faceName());
    this.part<Image>('image_troops').skin = UtilsFunction.getCompImageName(row?.camp ?? 0);
    this.part<Image>('Image_item').skin = UtilsFunction.getQulityImage(hero.getQuality());
    this.part<Text>('Text_level').text = String(now.level);
    this.part<Text>('Text_name').text = hero.name;
    this.part<Text>('Text_arms').text = UtilsFunction.getArmType(hero.getClassId()) ?? '';
    this._node!.List_star.array = Array(GameDataManager.getDataClasses(hero.getClassId())?.classlevel ?? 0).fill(null);
    LINES.forEach(([value, name, text], place) => {
      const words = text ? Functions.getMultilingualString(84, text, name) : name;
      this.part<Text>(`Text_power_name_${place}`).text = words;
      this.part<Text>(`Text_power_old_value_${place}`).text = String(Math.floor(before[value]));
      this.part<Text>(`Text_power_new_value_${place}`).text = String(Math.floor(now[value]));
    });
  }

  hideScreen(): void {
    this.destroy();
  }
}

declare module '../../services' {
  interface Services {
    HeroUpgradeLayer: typeof HeroUpgradeLayer;
  }
}
services.HeroUpgradeLayer = HeroUpgradeLayer;
