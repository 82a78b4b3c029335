/** Decides which skins a hero may wear, sends purchases and changes to the server, and dresses heroes and rivals. */
import { toast } from '../../../app/popups/toast';
import { playChoice } from '../../../app/sound/playChoice';
import { trackCoins } from '../../../net/analytics/trackCoins';
import { setMoney } from '../../../net/bookPurse';
import { isAnsweredElsewhere } from '../../../net/transport/replyStates';
import type { Game_Enemy } from '../../../party/enemies/Game_Enemy';
import { services } from '../../../services';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { SkinEntry, SkinRow } from '../../../state/rows';
import { SkinType, skinsOf } from '../../../state/skinTypes';
import type { UI_Hero_infoUI } from '../page/UI_Hero_infoUI';
import type { Hero } from '../roster/HeroMainData';
import { HeroSkinLayer } from './HeroSkinLayer';
import { isCareer } from './isCareer';

type Kind = (typeof SkinType)[keyof typeof SkinType];
const REASON = '皮肤购买';
const PAGE = [48, '武将皮肤'] as const;

const kindOf = (skin: SkinEntry): Kind => (isCareer(skin) ? SkinType.CAREER : SkinType.OWN);
const rowOf = (actorId: number) => GameDataManager.getDatapifu(actorId);
const owns = (hero: Hero, { id }: SkinEntry) => !!hero._actorskin?.some(({ skinID }) => skinID === id);

export class HeroSkinController {
  static readonly getInstance = perLogin(() => new HeroSkinController());
  private _actorData!: Hero;
  private _heroSkinLayer: HeroSkinLayer | null = null;
  /** Free skins for which the server has been asked since the panel opened. */
  private readonly askedSkins = new Set<number>();

  init(_parent: UI_Hero_infoUI | null, actorData: Hero): void {
    this._actorData = actorData;
  }
  showSkin(): void {
    playChoice();
    if (!this._heroSkinLayer) {
      this.askedSkins.clear();
      this._heroSkinLayer = new HeroSkinLayer(this, this._actorData);
      services.TADataManager.trackPage(1, ...PAGE);
    }
    this._heroSkinLayer.displaySkin();
  }
  remove(): void {
    if (!this._heroSkinLayer) return;
    this._heroSkinLayer.destroy();
    this._heroSkinLayer = null;
    services.HeroInfoController.getInstance().refreshHeroInfo();
    services.TADataManager.trackPage(0, ...PAGE);
  }

  // ---------------------------------------------------------------- facts about skins

  getPiFudata(): SkinRow | undefined {
    return rowOf(this._actorData._actorId);
  }
  getCurrentskin(): SkinEntry | undefined {
    const { personelSkin = [], careerSkin = [] } = this.getPiFudata() ?? {};
    const worn = this._actorData._dressskin;
    return worn ? [...personelSkin, ...careerSkin].find(({ id }) => id === worn) : personelSkin[0];
  }
  /** Index of the worn skin in its list: that of the class, or that of the hero. */
  getIndex(): number | undefined {
    const { _dressskin, _dressSkinType } = this._actorData;
    const index = skinsOf(this.getPiFudata(), _dressSkinType)?.findIndex(({ id }) => id === _dressskin) ?? -1;
    return index < 0 ? undefined : index;
  }
  getIsLock(skin: SkinEntry): boolean {
    if (!isCareer(skin)) return owns(this._actorData, skin);
    return skin.unLockCareerName!.includes(this._actorData.getCurrentClass().name);
  }
  getIsBuy(skin: SkinEntry): boolean {
    return owns(this._actorData, skin);
  }

  getSkinEffect(skin: SkinEntry): string[] {
    return skin.skinSeid.flatMap((id) => {
      const effect = id ? GameDataManager.$dataFixEffectMap.get(Number(id)) : undefined;
      if (!effect) return [];
      const value = Number(effect.traits[0]?.valuemin ?? 0);
      const digits = effect.weishu ?? 0;
      const written: Readonly<Record<number, string>> = {
        1: `${Math.abs((1 - value) * 100).toFixed(digits)}%`,
        2: `${Math.abs(value * 100).toFixed(digits)}%`,
        3: value.toFixed(digits),
      };
      return `【${effect.sename}】${effect.Info}${written[Number(effect.effectType)] ?? ''}`.split('\n');
    });
  }

  // ---------------------------------------------------------------- buying and wearing

  /** Registers a skin that costs nothing when the player first sees it, and only once. */
  register(skin: SkinEntry): void {
    if (this.askedSkins.has(skin.id)) return;
    this.askedSkins.add(skin.id);
    this.toLock(skin);
  }

  toLock(skin: SkinEntry): void {
    const hero = this._actorData;
    services.HttpManager.buyskin(skin.id, hero._actorId, kindOf(skin), (reply) => {
      if (isAnsweredElsewhere(reply)) this.askedSkins.delete(skin.id);
      if (reply.state !== 0) return toast(reply.data);
      const player = GameDataManager.$playerInfo;
      const { gold = player.gold, yuanbao = player.yuanbao, items, playerSkin } = reply.data;
      trackCoins('铜币', player.gold, gold, REASON);
      trackCoins('元宝', player.yuanbao, yuanbao, REASON);
      setMoney(reply.data);
      if (items) ObjectManager.$gameParty.resetOneItem(items.itemID, items.count);
      hero._actorskin = [...(hero._actorskin ?? []), playerSkin];
      this._heroSkinLayer?.displaySkin();
    });
  }

  toUse(skin: SkinEntry): void {
    const hero = this._actorData;
    services.HttpManager.dressSkin(skin.id, hero._actorId, kindOf(skin), (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const { skinID, skinType } = reply.data.newSkin;
      hero.setDressSkin(skinID);
      hero.setDressSkinType(skinType);
      this.changeActorSkin(hero._actorId, skinType, skinID);
      hero.resetHp();
      hero.resetMp();
      // A post at court fills him up beyond his limits, which would count for his combat power.
      hero.refresh();
      this._heroSkinLayer?.displaySkin();
    });
  }

  /** Grants all skins with a key. Stories call this. */
  lockSkin(key: number, grant: boolean): void {
    if (!grant) return;
    for (const hero of services.HeroInfoController.getInstance().getLeftHeroData() as Hero[]) {
      const { personelSkin = [], careerSkin = [] } = rowOf(hero._actorId) ?? {};
      for (const [kind, skins] of [
        [SkinType.OWN, personelSkin],
        [SkinType.CAREER, careerSkin],
      ] as const) {
        for (const { id, unLockVariableIndex } of skins) {
          if (unLockVariableIndex !== key) continue;
          services.HttpManager.buyskin(id, hero._actorId, kind, (reply) => {
            if (reply.state === 0) hero._actorskin = [...(hero._actorskin ?? []), reply.data.playerSkin];
          });
        }
      }
    }
  }
  /** For stories: the hero whose page was open last, and the skin that he wears. */
  getSkinData(): Map<number, number> {
    const { _actorId = 0, _dressSkinType, _dressskin }: Partial<Hero> = this._actorData ?? {};
    return new Map([
      [1, _actorId],
      [2, _dressSkinType ?? 0],
      [3, _dressskin ?? 0],
    ]);
  }

  // ---------------------------------------------------------------- looks

  getSkin(actorId: number, skinId: number, skinType: number): { face: string; character: string } | undefined {
    const skin = skinId ? skinsOf(rowOf(actorId), skinType)?.findLast(({ id }) => id === skinId) : undefined;
    return skin && { face: skin.face ?? '', character: skin.character ?? '' };
  }

  startGameActorSkin(hero: Hero, skinId: number, skinType: number): boolean {
    const look = this.getSkin(hero._actorId, skinId, skinType);
    if (!look) return false;
    hero.setFaceImage(look.face, hero._characterIndex);
    hero.setBattlerImage(look.character);
    hero.setCharacterImage(look.character, hero._characterIndex);
    return true;
  }
  startGameEnemySkin(enemy: Game_Enemy, skinId: number, skinType: number, heroId = enemy._actorId): void {
    const look = this.getSkin(heroId, skinId, skinType);
    if (!look) return;
    // A hero's first look has no face in its row. The enemy keeps his own then.
    if (look.face) enemy.setFaceName(look.face);
    enemy.setBattlerImage(look.character);
  }

  changeActorSkin(actorId: number, skinType: number, skinId: number): boolean {
    const hero = DataController.getActor(actorId);
    if (!hero || !this.startGameActorSkin(hero, skinId, skinType)) return false;
    ObjectManager.$gamePlayer.refresh();
    services.HeroInfoController.getInstance().refreshHeroImage(true);
    return true;
  }
}

declare module '../../../services' {
  interface Services {
    HeroSkinController: typeof HeroSkinController;
  }
}
services.HeroSkinController = HeroSkinController;
