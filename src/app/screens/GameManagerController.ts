/** Opens the screens whose data must come from the server first: one request after the other, then the screen. */
import { service } from '../../services';
import { MessageHelper } from '../bus/MessageHelper';
import { NetMessageConst } from '../bus/NetMessageConst';
import { ViewConst } from '../bus/ViewConst';
import { TipsLayer } from '../popups/TipsLayer';
import { ViewController } from './ViewController';

interface Reply {
  state: number;
  data: unknown;
}

interface Step {
  route: string;
  /** States besides 0 with which the chain goes on. */
  alsoAccepts?: readonly number[];
  /** Left out when it says no, at its turn. */
  wanted?: () => boolean;
  store?: (data: unknown) => void;
}

const { Common, Popup } = ViewConst;
const open = (viewId: string) => ViewController.getInstance().openView(viewId);
const drill = () => service('ManoeuvreDataBranchManage').getInstance();

export class GameManagerController {
  private static _instance: GameManagerController | null = null;

  static getInstance(): GameManagerController {
    GameManagerController._instance ??= new GameManagerController();
    return GameManagerController._instance;
  }

  showManoeuvre(): void {
    this.fetch(
      [
        { route: NetMessageConst.MESSAGE_TECH_GETTECHDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETSOLIDERTRAININGDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETFLAGSTATE },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETLEGION },
        { route: NetMessageConst.MESSAGE_SOLIDERFIGHT_RANKME },
        {
          route: NetMessageConst.MESSAGE_SOLIDERFIGHT_GETPVPENEMYDETAIL,
          alsoAccepts: [4],
          wanted: () => !!drill().getRankMeData(),
          store: (data) => drill().formatPVPEnemyData(data),
        },
        {
          route: NetMessageConst.MESSAGE_GAME_SERVERTIME,
          store: (time) => {
            drill().gameServerTime = time as number;
          },
        },
      ],
      () => open(Common.MANOEUVREVIEW),
    );
  }

  showWarlordView(): void {
    this.fetch(
      [
        { route: NetMessageConst.MESSAGE_WARLORD_GETWARLORDDATA },
        {
          route: NetMessageConst.MESSAGE_GAME_SERVERTIME,
          store: (time) => {
            service('WarlordDataManage').getInstance().gameServerTime = time as number;
          },
        },
      ],
      () => open(Common.WARLORDVIEW),
    );
  }

  showCarnivalView(): void {
    this.fetch(
      [
        { route: NetMessageConst.MESSAGE_ACTIVITY_GETCARNIVALACTIVITY },
        {
          route: NetMessageConst.MESSAGE_GAME_SERVERTIME,
          store: (time) => {
            service('CarnivalDataManage').getInstance().serverTime = time as number;
          },
        },
      ],
      () => open(Popup.CARNIVALVIEW),
    );
  }

  showMagicWeaponView(): void {
    this.askAndOpen(NetMessageConst.MESSAGE_GRAIL_GETGRAILDATA, Common.MAGICWEAPONVIEW);
  }

  showManoeuvreFlag(): void {
    this.askAndOpen(NetMessageConst.MESSAGE_SOLIDER_GETFLAGSTATE, Common.MANOEUVREFLAGMAKEVIEW);
  }

  showCamp(): void {
    this.askAndOpen(NetMessageConst.MESSAGE_CAMP_CAMPOPEN, Common.MANOEUVRESOLDIERBUILDINGVIEW);
  }

  showEquipSmelt(): void {
    open(Common.SMELTVIEW);
  }

  showFormationView(): void {
    service('FormationController').getInstance().showFormationLayer();
  }

  /** A refusal is shown and ends the chain; nothing of it stays on the bus. */
  private fetch([step, ...rest]: readonly Step[], done: () => void): void {
    if (!step) {
      done();
      return;
    }
    if (step.wanted && !step.wanted()) {
      this.fetch(rest, done);
      return;
    }
    this.ask(step.route, ({ state, data }) => {
      if (state !== 0 && !step.alsoAccepts?.includes(state)) {
        TipsLayer.getInstance().displayTips(String(data));
        return;
      }
      step.store?.(data);
      this.fetch(rest, done);
    });
  }

  /** These screens open whatever the reply says, after a refusal was shown. */
  private askAndOpen(route: string, viewId: string): void {
    this.ask(route, ({ state, data }) => {
      if (state !== 0) TipsLayer.getInstance().displayTips(String(data));
      open(viewId);
    });
  }

  private ask(route: string, answered: (reply: Reply) => void): void {
    MessageHelper.once(route, this, answered);
    service('HttpManager').requst(route, {});
  }
}
