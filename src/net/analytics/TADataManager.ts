/** Reports what players do, buy and fight. Nothing is ever read back. */
import { ComponentScript } from '../../engine/display/ComponentScript';
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { lasting } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { ClassRow, EquipStats } from '../../state/rows';
import { settings } from '../deployment';
import { HttpManager } from '../HttpManager';
import { AnalyticsClient, type Properties } from './AnalyticsClient';
import { dealEffect, getRecastText } from './effectTexts';

/** A hero or enemy in battle. */
interface Unit {
  actorId(): number;
  name: string;
  level: number;
  equips(): (EquipStats | null)[];
  getActorCEinBattle(): number;
  getCurrentClass?(): ClassRow | undefined;
}

interface Purchase {
  price: number;
  message: string;
  productID: string;
}

interface Advancement {
  _currClass: ClassRow;
  _nextClasses: ClassRow[];
  _skillOldArray: unknown[];
  _skillNewArray: { id?: number; seid?: number | string }[][];
}

/** Current time as "2026-01-31 08:05:09" in UTC. */
const timeText = () => new Date(host.now()).toISOString().slice(0, 19).replace('T', ' ');

const isReported = () => !!Functions.getTABattleReport();
const powerOf = (units: readonly { CENum: number }[]) => units.reduce((sum, { CENum }) => sum + CENum, 0);

export class TADataManager extends ComponentScript {
  static readonly getInstance = lasting(() => new TADataManager());

  static get appId(): string {
    return settings.analyticsAppId;
  }
  static get serverUrl(): string {
    return settings.analyticsAddress;
  }

  private _TA: AnalyticsClient | null = null;
  private proSet = false;
  /** The player whose properties are set, with his server. */
  private propertiesOwner = '';
  /** The player's rank in the arena, 1 being the highest; -1 without a rank. */
  private rankNum = -1;
  private rankNumEnemy = 0;
  private battleType = 0;
  private readonly battleTypeList = [
    '野外遇敌',
    '守城武将',
    '农田武将',
    '剧情',
    '公共农场',
    '天梯战斗',
    '新天梯活动',
    'PVP战斗',
    '演武场',
    'PVE全服boss',
    '树苗活动',
  ];

  // -------------------------------------------------------------- the player

  TAInit(): void {
    this._TA?.close();
    this._TA = new AnalyticsClient(TADataManager.appId, TADataManager.serverUrl);
    this._TA.init();
    // The new client has no properties yet.
    this.proSet = false;
    this._TA.trackFirst('device_activiate', { activeTime: timeText() });
  }

  dealLogin(openID?: string | null): void {
    if (!openID || !this._TA) return;
    this._TA.login(openID);
    this._TA.userSet({ channel: GameDataManager.getPackageNameTA() });
    this._TA.userSetOnce({ first_login_time: timeText() });
    this._TA.userAdd({ total_login: 1 });
    this._TA.track('login');
  }

  /** Sets the player's properties, once per player and server. */
  propertiesSet(): void {
    const uid = GameDataManager.$playerInfo?.uid;
    const { serverID } = GameDataManager;
    if (!this._TA || !uid || (this.proSet && this.propertiesOwner === `${serverID}_${uid}`)) return;
    this.proSet = true;
    this.propertiesOwner = `${serverID}_${uid}`;
    this._TA.setSuperProperties({ appVersion: HttpManager.getVersionStr(), serverID, uid });
    this._TA.userSetOnce({ [`uid_${serverID}`]: uid });
    this._TA.setDynamicSuperProperties(() => ({ RLevel: ObjectManager.$gameActors?.getActorLevel(LEADER) }));
    this.rankNum = -1;
    HttpManager.getpvprewardsdata((reply) => {
      if (reply.state === 0) this.rankNum = reply.data.playerData?.rankNum || this.rankNum;
    });
  }

  // -------------------------------------------------------------- events

  trackDeal(eventName: string, properties: Properties = {}): void {
    if (eventName === 'item_change') return;
    this.propertiesSet();
    this._TA?.track(eventName, properties);
  }

  buySkillFirst(): void {
    this._TA?.trackFirst('bond_unlock', { activeTime: timeText() });
  }

  star_up_deal(actorData: { _actorId: number; _name: string }, advanceData: Advancement): void {
    const { _currClass: old, _nextClasses, _skillOldArray, _skillNewArray } = advanceData;
    const next = _nextClasses[0]!;
    const stars = ({ name, classlevel }: ClassRow) => `${name}${classlevel}星`;
    const hero = { roleID: actorData._actorId, roleName: actorData._name };
    this.trackDeal('soldier_change', {
      ...hero,
      soldierName: next.name,
      soldierNameOld: stars(old),
      soldierNameNew: stars(next),
    });
    for (const [index, skill] of (_skillNewArray[0] ?? []).entries()) {
      const skillType = _skillOldArray[index] ? '突破' : '解锁';
      this.trackDeal('hero_skill_change', { ...hero, skillType, skillID: skill.id || skill.seid || 0 });
    }
  }

  getRecastText = getRecastText;
  dealEffect = dealEffect;

  /** These do nothing: pages and buttons call them, but are not reported. */
  trackPage(..._page: unknown[]): void {}
  timeStart(..._page: unknown[]): void {}
  timeClear(..._page: unknown[]): void {}
  trackButtonJump(..._button: unknown[]): void {}

  // -------------------------------------------------------------- purchases, whose results may arrive in a later run

  PayDealStart(method: string, itemData: Purchase, orderid: string): void {
    setItem('TA_paynum', itemData.price);
    setItem('TA_itemName', itemData.message);
    setItem('TA_productID', itemData.productID);
    setItem('rechargeMethod', method);
    setItem('rechargeOrderId', orderid);
    this._TA?.track('recharge', this.purchase(orderid, method));
  }

  PayTimeDeal(_method: string, _orderid: string): void {
    this._TA?.userSet({ last_pay_time: timeText() });
    this._TA?.userSetOnce({ first_pay_time: timeText() });
  }

  PayDealSuccessTrue(recordType = 0): void {
    const purchase = this.purchase(stored('rechargeOrderId'), stored('rechargeMethod'));
    this._TA?.track('recharge_success', { ...purchase, recordType });
    this._TA?.userAdd({ total_revenue: purchase.paynum });
  }

  PayDealFail(method: string, reason: string, orderid: string): void {
    this._TA?.track('recharge_fail', { ...this.purchase(orderid, method), reason });
  }

  /** Data of the purchase that was started last. */
  private purchase(orderid: string | undefined, method: string | undefined) {
    return {
      orderid,
      paytype: 'RMB',
      paynum: Number(getItem('TA_paynum')),
      itemName: stored('TA_itemName'),
      activityName: getItem('TA_payType') ?? '',
      isFirst: GameDataManager.$playerInfo?.vip_EXP === 0,
      method,
      productID: stored('TA_productID'),
    };
  }

  // -------------------------------------------------------------- battles

  trackDealFight(battleType: number, rankNum: number, _value?: unknown): void {
    this.rankNumEnemy = rankNum;
    this.battleType = battleType;
    if (!isReported() && battleType !== BattleType.ARENA) return;
    this.propertiesSet();
    const heroList = this.heroes(battleType === BattleType.ARENA);
    if (battleType === BattleType.ARENA) this._TA?.track('attack', this.arenaFight(heroList));
    if (isReported()) this._TA?.track('battle_start', this.battle(heroList));
  }

  trackDealFightOver(
    _value: unknown,
    isVictory = true,
    isEscape = false,
    turnNum = 0,
    aliveList: readonly object[] = [],
  ): void {
    if (!isReported() && this.battleType !== BattleType.ARENA) return;
    const heroList = this.heroes();
    if (this.battleType === BattleType.ARENA) {
      let rankChange = 0;
      if (isVictory) {
        rankChange = Math.max(0, this.rankNum - this.rankNumEnemy);
        this.rankNum = this.rankNumEnemy;
      }
      this._TA?.track('battle_result', { isVictory, ...this.arenaFight(heroList), rankChange });
    }
    if (!isReported()) return;
    const itemList = services.BattleManager.rewardsItems() ?? [];
    this._TA?.track('battle_finish', { isVictory, ...this.battle(heroList), aliveList, turnNum, itemList, isEscape });
  }

  private heroes(report = false) {
    const members: Unit[] = ObjectManager.$gameParty.battleMembers();
    return members.map((hero) => this.getSimplemActorData(hero, report));
  }

  private arenaFight(actorList: { CENum: number }[]): Properties {
    const enemies: Unit[] = ObjectManager.$gameTroop._enemies;
    const enemyList = enemies.map((enemy) => this.getSimplemActorData(enemy));
    return {
      isAuto: services.BattleManager.isAutoAttack(),
      rankType: this.rankNumEnemy > this.rankNum ? '比玩家低' : '比玩家高',
      rankMe: this.rankNum,
      rankEnemy: this.rankNumEnemy,
      actorList,
      enemyList,
      enemyCENum: powerOf(enemyList),
    };
  }

  private battle(heroList: { CENum: number }[]): Properties {
    return {
      isAuto: services.BattleManager.isAutoAttack(),
      battleType: this.battleTypeList[this.battleType],
      heroNum: heroList.length,
      heroCEAll: powerOf(heroList),
      heroList,
      battleLevel: services.BattleManager.getTempLevel(),
    };
  }

  getSimplemActorData(unit: Unit, report = false) {
    const row = GameDataManager.getActorsData(unit.actorId());
    const unitClass = unit.getCurrentClass?.();
    const hero = {
      battleType: this.battleTypeList[this.battleType],
      battleLevel: services.BattleManager.getTempLevel(),
      heroName: unit.name,
      heroLevel: unit.level,
      starNum: unitClass?.classlevel ?? 0,
      heroType: unitClass?.name ?? '',
      heroRace: row?.camp ?? 0,
      equipList: unit.equips().map(pieceRecord),
      isbond: !!row?.traits.at(-1)?.friend,
    };
    if (report) this._TA?.track('hero_detail', hero);
    return { CENum: unit.getActorCEinBattle(), ...hero };
  }

  // -------------------------------------------------------------- for the developer's console

  techtest(): void {
    console.log(GameDataManager.isManZuRuQin);
  }
  techtest2(techTypeID: number, techID: object): void {
    void HttpManager.techTest2(techTypeID, techID);
  }
}

/** A value of the last purchase, which this or an earlier run has stored. */
const stored = (key: string) => getItem(key) ?? undefined;

function pieceRecord(piece: EquipStats | null): Properties {
  if (!piece) return {};
  const { id, name, atypeId, quality, lv, fixEffect = [], randomEffects = [] } = piece;
  return {
    id,
    name,
    atypeId,
    quality,
    level: lv,
    fixEffect: dealEffect(fixEffect, 0),
    randomEffects: dealEffect(randomEffects, 1),
  };
}

declare module '../../services' {
  interface Services {
    TADataManager: TADataManager;
  }
}
services.TADataManager = TADataManager.getInstance();

// The developer's console and the app around the page use this name.
Object.assign(globalThis, { TADataManager });
