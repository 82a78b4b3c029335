/** Tells of the leader's new level, once the rewards that brought it have been read. */
import { loadActorLine, loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { AudioManager } from '../../app/sound/AudioManager';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { stage } from '../../engine/display/stage';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { portraitOf } from '../hero/cards/HeroCard';
import { type LevelValues, levelGain, levelValues } from '../hero/rise/levelGain';
import type { Gained } from '../hero/rise/RisePanel';
import { LevelUpUI } from './LevelUpUI';
import { RewardsListLayer } from './RewardsListLayer';

const heroOf = (id: number) => ObjectManager.$gameActors.actor(id);

/** Names of the first two values. The page has no other texts for them. */
const SHORT_NAMES = ['HP', 'MP'];
const withShortName = ([name, before, now]: Gained['values'][number], index: number) =>
  [SHORT_NAMES[index] ?? name, before, now] as const;

/** Plays a fanfare in place of the map's music, which comes back afterwards. */
function playFanfare(fanfare: string): void {
  const music = AudioManager.saveBgm();
  sound.playMusic(fanfare, 1, () => AudioManager.replayBgm(music));
}

export class HeroUpgradeLayer extends BaseLayer {
  private _oldLeadData: LevelValues | null = null;
  private _actorID = LEADER;

  static isOpen(): boolean {
    return stage.children.some((screen) => screen instanceof HeroUpgradeLayer);
  }

  constructor() {
    super();
    this.visible = false;
  }

  /** Keeps the hero's present values. Call it before the new ones come. */
  setOldLeadData(actorID: number): void {
    this._actorID = actorID;
    const hero = heroOf(actorID);
    this._oldLeadData = hero ? levelValues(hero) : null;
  }

  displayScreen(): void {
    const rewards = RewardsListLayer.getInstance();
    if (rewards.isBusy()) return rewards.afterwards(() => this.displayScreen());
    this.visible = true;
    showScreen(this, () => this.hideScreen());
    this.updateHeroShow();
    if (this._oldLeadData) playFanfare(loadActorLine('levelUp'));
  }

  updateHeroShow(): void {
    const before = this._oldLeadData;
    const hero = heroOf(this._actorID);
    if (!before) return this.hideScreen();
    if (!hero) return;
    const { values, ...level } = levelGain(before, levelValues(hero));
    const ui = this.addChild(new LevelUpUI({ ...level, values: values.map(withShortName) }));
    const camp = UtilsFunction.getCompImageName(GameDataManager.getActorsData(this._actorID)?.camp ?? 0);
    ui.card.show(portraitOf(loadFace(hero.faceName())), hero.name, hero.getQuality(), camp, hero.getClassId());
    ui.Text_arms.text = hero.currentClass()?.name ?? '';
    ui.Panel_1.onClick(this, this.hideScreen);
    ui.present();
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
