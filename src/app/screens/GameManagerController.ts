/** Opens the screens whose data must come from the server first: one request after the other, then the screen. */
import { service, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { MessageHelper } from '../bus/MessageHelper';
import { NetMessageConst } from '../bus/NetMessageConst';
import { ViewConst } from '../bus/ViewConst';
import { toast } from '../popups/toast';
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
    fetchAll(
      [
        { route: NetMessageConst.MESSAGE_TECH_GETTECHDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETSOLIDERTRAININGDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETFLAGSTATE },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETLEGION },
        {
          route: NetMessageConst.MESSAGE_SOLIDERFIGHT_RANKME,
          // Whoever has no rank must sign up again: a rank of the last season doesn't count.
          store: (data) => {
            if (!(data as { rankMe?: object } | null)?.rankMe) drill().rankMeData = null;
          },
        },
        {
          route: NetMessageConst.MESSAGE_SOLIDERFIGHT_GETPVPENEMYDETAIL,
          alsoAccepts: [4],
          wanted: () => !!drill().getRankMeData(),
          store: (data) => drill().formatPVPEnemyData(data as object),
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
    fetchAll(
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
    fetchAll(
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
    askAndOpen(NetMessageConst.MESSAGE_GRAIL_GETGRAILDATA, Common.MAGICWEAPONVIEW);
  }

  showManoeuvreFlag(): void {
    askAndOpen(NetMessageConst.MESSAGE_SOLIDER_GETFLAGSTATE, Common.MANOEUVREFLAGMAKEVIEW);
  }

  showCamp(): void {
    askAndOpen(NetMessageConst.MESSAGE_CAMP_CAMPOPEN, Common.MANOEUVRESOLDIERBUILDINGVIEW);
  }

  showEquipSmelt(): void {
    open(Common.SMELTVIEW);
  }

  showFormationView(): void {
    service('FormationController').getInstance().showFormationLayer();
  }
}

/** A refusal is shown and ends the chain; nothing of it stays on the bus. */
function fetchAll([step, ...rest]: readonly Step[], done: () => void): void {
  if (!step) {
    done();
    return;
  }
  if (step.wanted && !step.wanted()) {
    fetchAll(rest, done);
    return;
  }
  ask(step.route, ({ state, data }) => {
    if (state !== 0 && !step.alsoAccepts?.includes(state)) {
      toast(data);
      return;
    }
    step.store?.(data);
    fetchAll(rest, done);
  });
}

/** These screens open whatever the reply says, after a refusal was shown. */
function askAndOpen(route: string, viewId: string): void {
  ask(route, ({ state, data }) => {
    if (state !== 0) toast(data);
    open(viewId);
  });
}

function ask(route: string, answered: (reply: Reply) => void): void {
  MessageHelper.once(route, GameManagerController, answered);
  service('HttpManager').requst(route, {});
}

// The next player's log-in asks for some of the same: its replies must not open what the last one waited for.
GameDataManager.onNewLogin(() => MessageHelper.offAllCaller(GameManagerController));

declare module '../../services' {
  interface Services {
    GameManagerController: typeof GameManagerController;
  }
}
services.GameManagerController = GameManagerController;
