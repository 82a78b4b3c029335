/**
 * Base of the pages' controllers: asks the server for what the page shows, claims, and keeps the page's dot. A page
 * draws with its layer (`PageLayer`, or `RowsLayer` for rows of rewards). `spending/` is a good example.
 */
import { toast } from '../../../app/popups/toast';
import { BaseController } from '../../../app/screens/BaseController';
import { playChoice } from '../../../app/sound/playChoice';
import { reportError } from '../../../engine/host/report';
import { services } from '../../../services';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { ActivityPage } from './pageTable';

interface Reply {
  state: number;
  data: unknown;
}
type Done<R> = Extract<R, { state: 0 }>;
/** A call of `HttpManager`: it either promises its reply, or hands it to the callback `answered`. */
type Ask<R> = (() => Promise<R>) | ((answered: (reply: R) => void) => void);

const answerTo = <R>(ask: Ask<R>) =>
  new Promise<R>((answered, failed) => {
    const promised = ask(answered);
    if (promised instanceof Promise) promised.then(answered, failed);
  });

const redrawDots = () => services.ActivityController.getInstance().refreshRedPoint();

export abstract class PageController extends BaseController implements ActivityPage {
  /** The reply to a claim that is still to come. */
  private claiming: Promise<unknown> | null = null;

  constructor(
    protected readonly _parent: UI_Task_Sign_ActivityUI,
    protected readonly _activityName: string,
    readonly _activityID = -1,
    readonly _activityType = '',
  ) {
    super();
  }

  /** Called each time the player chooses the page. */
  abstract show(): void;

  /**
   * Asks the server and draws its answer, unless the player has closed the window or turned to another page meanwhile.
   * While a claim has no reply yet, this waits for it: the claim is for one of the rows that are shown.
   */
  protected load<R extends Reply>(ask: Ask<R>, draw: (reply: Done<R>) => void): void {
    const answer = this.claiming ? this.claiming.then(() => answerTo(ask)) : answerTo(ask);
    answer
      .then((reply) => {
        const { destroyed, page } = this._parent;
        if (reply.state !== 0) toast(reply.data);
        else if (!destroyed && (page ?? this) === this) draw(reply as Done<R>);
      })
      .catch(reportError);
  }

  /**
   * Claims, buys or exchanges: `done` applies the reply, also when the window has closed meanwhile. A second press
   * while the first is being answered does nothing. `refused` runs when the server grants nothing.
   */
  protected claim<R extends Reply>(ask: Ask<R>, done: (reply: Done<R>) => void, refused?: () => void): void {
    if (this.claiming) return;
    playChoice();
    const answer = answerTo(ask);
    this.claiming = answer;
    answer
      .finally(() => {
        this.claiming = null;
      })
      .then((reply) => {
        if (reply.state === 0) return done(reply as Done<R>);
        toast(reply.data);
        refused?.();
      })
      .catch(reportError);
  }

  // ---------------------------------------------------------------- the page's dot

  /** Removes the page's dot. For pages whose dot disappears when they are opened. */
  protected seeDot(): void {
    const dots = services.ActivityRedPoint.getInstance();
    const { _activityID: id, _activityType: type } = this;
    if (dots.getRedPoint(type, id)) dots.clickAndCancelRedPoint(id, type, redrawDots);
  }

  /** Lowers the number on the page's dot by one. For pages whose dot counts their rewards. */
  protected useUpDot(): void {
    services.ActivityRedPoint.getInstance().clearRedPoint(this._activityType, this._activityID, redrawDots);
  }
}
