/** The tab of bonds. A hero gains from a bond together with others, as soon as the player has activated it. */
import { toast } from '../../../../app/popups/toast';
import { playChoice } from '../../../../app/sound/playChoice';
import { fillList } from '../../../../engine/index';
import { trackCoins } from '../../../../net/analytics/trackCoins';
import { setMoney } from '../../../../net/bookPurse';
import { effectsIn } from '../../../../party/battlers/BattlerBonds';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { perLogin } from '../../../../state/login';
import type { BondRecord, SpecialEffectRow } from '../../../../state/rows';
import type { UI_Hero_infoUI } from '../../page/UI_Hero_infoUI';
import type { Hero } from '../../roster/HeroMainData';
import { keepShares } from '../totals';
import { type BondMember, membersOf } from './bondMembers';
import { type BondView, ConnectionPanel } from './ConnectionPanel';

const text = (index: number, usual: string) => Functions.getMultilingualString(78, index, usual);
/** Type of the bonds that cost something. */
const BOUGHT = 3;
const PLAIN = 1;

/** Comes before a bond's note: text 1 while friends are missing, then 2 and 3 for the first types, 4 for all others. */
const beforeNote = ({ fetterType }: SpecialEffectRow, hasFriends: boolean) =>
  text(hasFriends ? Math.min(fetterType, BOUGHT) + 1 : 1, '额外条件:');

/** True for a bond that needs no friends. The hero has had its traits from the beginning. */
const worksByItself = ({ fetterType, traits }: SpecialEffectRow) =>
  fetterType === PLAIN && !traits.some(({ friend }) => friend);

class HeroInfoConnect {
  private readonly panel = new ConnectionPanel();

  constructor(
    private readonly _controller: HeroInfoConnectController,
    private readonly _parent: UI_Hero_infoUI,
  ) {}

  destroy(): void {
    this.panel.destroy();
  }

  displayConnect(bonds: readonly SpecialEffectRow[], opened: readonly BondRecord[]): void {
    const { List_connection, none, only } = this.panel;
    const isOpened = ({ seid }: SpecialEffectRow) => opened.some((bond) => Number(bond.seid) === seid);
    const [first] = bonds;
    this._parent.open(this.panel);
    none.visible = !first;
    only.visible = bonds.length === 1;
    List_connection.visible = bonds.length > 1;
    if (only.visible) this.renderBond(only, first!, isOpened(first!));
    else
      fillList(List_connection, bonds, (cell, bond) => {
        cell.canWake = this.renderBond(cell, bond, isOpened(bond));
      });
  }

  /** Shows a bond, and returns whether it can be activated now. */
  private renderBond(cell: BondView, bond: SpecialEffectRow, isOpened: boolean): boolean {
    const { skillMembers, unLock } = this._controller.getSkillMembersData(bond);
    const isActive = unLock && (isOpened || worksByItself(bond));
    cell.Text_connection_name.text = bond.sename;
    cell.Text_Effect.text = bond.Info;
    cell.image_already.visible = isActive;
    cell.Button_jihuo.visible = cell.Text_Price.visible = !isActive;
    cell.Button_jihuo.disabled = !unLock;
    cell.Text_Price.text = beforeNote(bond, unLock) + bond.note;
    const cost = bond.fetterType === BOUGHT ? bond.number : undefined;
    cell.Button_jihuo.onClick(null, () => this._controller.unLockConnect(bond.seid, cost));
    cell.band.show(skillMembers, ({ isAnd }) => (isAnd ? text(5, '和') : text(6, '或')));
    return unLock && !isActive;
  }
}

export class HeroInfoConnectController {
  static readonly getInstance = perLogin(() => new HeroInfoConnectController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: Hero;
  private _heroInfoConnect: HeroInfoConnect | null = null;
  private isAsking = false;

  init(parent: UI_Hero_infoUI, actorData: Hero): void {
    this._parent = parent;
    this._actorData = actorData;
  }
  remove(): void {
    this._heroInfoConnect?.destroy();
    this._heroInfoConnect = null;
  }

  async showConnect(): Promise<void> {
    playChoice();
    this._heroInfoConnect ??= new HeroInfoConnect(this, this._parent);
    const view = this._heroInfoConnect;
    const hero = this._actorData;
    const reply = await this.opened();
    // Another hero or tab may have opened before the reply came.
    if (view !== this._heroInfoConnect || !this._parent.Button_connection.selected) return;
    const ownBonds = reply.state === 0 ? reply.data.filter(({ actorID }) => Number(actorID) === hero._actorId) : [];
    view.displayConnect(this.getAllConnect(), ownBonds);
  }
  private opened() {
    return services.HttpManager.getskilldata(GameDataManager.$playerInfo.uid);
  }

  /** The hero's bonds: effects of which every trait names other heroes. */
  getAllConnect(): SpecialEffectRow[] {
    return effectsIn(GameDataManager.getActorsData(this._actorData._actorId)?.seid).filter(
      ({ img, traits }) => img && traits.length > 0 && traits.every(({ friend, enemy }) => friend || enemy),
    );
  }

  getSkillMembersData(bond: SpecialEffectRow): { skillMembers: BondMember[]; unLock: boolean } {
    const { _actorId } = this._actorData;
    // Where one of the others is enough, each member has a trait of its own.
    const traits = bond.traits.filter(({ user }) => !user || user === _actorId);
    const state = this._actorData.isSkillMemberIsSatisfy({ traits });
    return { skillMembers: membersOf(state, _actorId), unLock: state.unLock };
  }

  unLockConnect(seid: number, cost?: number): void {
    if (this.isAsking) return;
    this.isAsking = true;
    const hero = this._actorData;
    services.HttpManager.buyskill(seid, hero._actorId, async (reply) => {
      this.isAsking = false;
      if (reply.state !== 0) return toast(reply.data);
      setMoney(reply.data);
      services.TADataManager.buySkillFirst();
      const now = await this.opened();
      if (now.state !== 0) return toast(now.data);
      if (cost) trackPurchase(cost);
      const traits = GameDataManager.$dataSpecialMap?.get(seid)?.traits ?? [];
      keepShares(() => GameDataManager.getActorsData(hero._actorId)?.traits.push(...traits));
      services.HeroInfoController.getInstance().refreshHeroImage();
      if (this._heroInfoConnect && this._actorData === hero) await this.showConnect();
    });
  }
}

function trackPurchase(cost: number): void {
  const { yuanbao } = GameDataManager.$playerInfo;
  trackCoins('元宝', yuanbao + cost, yuanbao, '羁绊激活');
}

declare module '../../../../services' {
  interface Services {
    HeroInfoConnectController: typeof HeroInfoConnectController;
  }
}
services.HeroInfoConnectController = HeroInfoConnectController;
