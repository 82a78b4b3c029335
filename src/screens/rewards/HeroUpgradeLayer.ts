/** Tells of the leader's new level, once the rewards that brought it have been read. */
import { loadActorLine, loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { AudioManager } from '../../app/sound/AudioManager';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { type ValueField, valueName } from '../../state/valueNames';
import { portraitOf } from '../hero/cards/HeroCard';
import { LevelUpUI } from './LevelUpUI';
import { RewardsListLayer } from './RewardsListLayer';

/** In the order of their texts, which begin at the second of their group. */
const VALUES = ['atk', 'ints', 'burst', 'def', 'intsdef', 'fortune'] as const;
const FIRST_TEXT = 2;

type Values = Record<'level' | 'hp' | 'mp' | (typeof VALUES)[number], number>;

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
    this.visible = true;
    showScreen(this, () => this.hideScreen());
    this.updateHeroShow();
    if (this._oldLeadData) playOver(loadActorLine('levelUp'));
  }

  updateHeroShow(): void {
    const before = this._oldLeadData;
    const now = valuesOf(this._actorID);
    if (!before) return this.hideScreen();
    if (!now) return;
    const hero = heroOf(this._actorID);
    const name = (field: ValueField) => {
      const text = (VALUES as readonly ValueField[]).indexOf(field);
      return text < 0 ? valueName(field) : Functions.getMultilingualString(84, FIRST_TEXT + text, valueName(field));
    };
    // Tactics knows no guard against spells of its own.
    const values = VALUES.filter((field) => field !== 'intsdef' || Functions.isRPG());
    const lines = (['hp', 'mp', ...values] as const).map(
      (field) => [name(field), Math.floor(before[field]), Math.floor(now[field])] as const,
    );
    const ui = this.addChild(new LevelUpUI(before.level, now.level, lines));
    const camp = UtilsFunction.getCompImageName(GameDataManager.getActorsData(this._actorID)?.camp ?? 0);
    ui.card.show(portraitOf(loadFace(hero.faceName())), hero.name, hero.getQuality(), camp, hero.getClassId());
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
