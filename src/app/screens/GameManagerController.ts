/** Opens screens that first need data of the server: sends the requests one after another, then opens the screen. */
import { services, type Views } from '../../services';
import { perLogin, sameLogin } from '../../state/login';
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
  /** States besides 0 that count as success. */
  alsoAccepts?: readonly number[];
  /** Decides right before the request whether it is needed. */
  wanted?: () => boolean;
  store?: (data: unknown) => void;
}

/** State of a reply after the log-in has ended. `ask` shows its text even then. */
const LOGIN_ENDED = 101;

const { Common, Popup } = ViewConst;
/** Ids of views that need no data to be opened. */
type PlainView = { [Id in keyof Views]: Views[Id] extends { viewData: undefined } ? Id : never }[keyof Views];

const open = (viewId: PlainView) => ViewController.getInstance().openView(viewId);
const drill = () => services.ManoeuvreDataBranchManage.getInstance();

export class GameManagerController {
  static readonly getInstance = perLogin(() => new GameManagerController());

  showManoeuvre(): void {
    fetchAll(
      [
        { route: NetMessageConst.MESSAGE_TECH_GETTECHDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETSOLIDERTRAININGDATA },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETFLAGSTATE },
        { route: NetMessageConst.MESSAGE_SOLIDER_GETLEGION },
        {
          route: NetMessageConst.MESSAGE_SOLIDERFIGHT_RANKME,
          // A player without a rank must sign up again, so a rank of the last season is deleted.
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
            services.WarlordDataManage.getInstance().gameServerTime = time as number;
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
            services.CarnivalDataManage.getInstance().serverTime = time as number;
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
    services.FormationController.getInstance().showFormationLayer();
  }
}

/** Sends the requests one after another. If one is refused, the player reads why and the rest is skipped. */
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

/** Sends a request and opens the view, whatever the answer is. */
function askAndOpen(route: string, viewId: PlainView): void {
  ask(route, () => open(viewId));
}

/**
 * Sends a request whose answer only counts during this log-in. The next player may send the same request, and its reply
 * must not open a page for the last one.
 */
function ask(route: string, onReply: (reply: Reply) => void): void {
  const isSame = sameLogin();
  MessageHelper.once(route, GameManagerController, (reply: Reply) => {
    if (isSame()) onReply(reply);
    else if (reply.state === LOGIN_ENDED) toast(reply.data);
  });
  services.HttpManager.requst(route, {});
}

declare module '../../services' {
  interface Services {
    GameManagerController: typeof GameManagerController;
  }
}
services.GameManagerController = GameManagerController;
