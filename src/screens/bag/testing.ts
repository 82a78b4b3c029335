/** Opens the popups of the bag without a server. Their requests are kept in `sent`, and the test answers them. */
import { afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { language } from '../../../world/texts/language';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { RegClassController } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { type DisplayNode, viewRoot } from '../../engine/index';
import { advance, finishLoading, serveFiles, useTestClock } from '../../engine/testing';
import { equipRecord, newGame } from '../../party/testing';
import { services, type Views } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipInstance } from '../../state/rows';

const views = ViewController.getInstance();
const shownBy = (id: string) => (views.viewList.get(id) as unknown as { view: DisplayNode } | undefined)?.view;

export const isOpen = (id: string) => !!views.viewList.get(id)?.isShow();
export const byName = <T extends DisplayNode>(name: string) => viewRoot.getChildByName<T>(name)!;
export const party = () => ObjectManager.$gameParty;

/** Waits until a screen that was asked for is open. */
export async function settled(): Promise<void> {
  await finishLoading();
  advance(16, 1);
}
export async function open(id: keyof Views, parameters?: object): Promise<void> {
  views.openView(id as 'ExplainView', parameters as never);
  await settled();
}
/** Clicks on a control of the open screen. `ofView` names the popup if there are several. */
export async function pressOn(name: string, ofView = ''): Promise<void> {
  const node = (shownBy(ofView) ?? viewRoot).getChildByName(name)!;
  node.clicked({ target: node, stopPropagation: () => {} } as never);
  await settled();
}

/** Requests in the order in which they were sent. */
export const sent: [route: string, fields: object][] = [];
export const toasts: string[] = [];
export const answer = (reply: object) => MessageHelper.event(sent.at(-1)![0], reply);

export const piece = (selfID: number, own: Partial<EquipInstance> = {}) => equipRecord(selfID, { itemID: 5, ...own });

/** Prepares a new game for each test. Call it once at the top of a file. */
export function bagGame(): void {
  const singleton = (instance: object) => ({ getInstance: () => instance });
  beforeAll(() => {
    serveFiles({});
    RegClassController.getInstance().regClassFun();
    LanguageManager.setData(language);
  });
  beforeEach(() => {
    const endClock = useTestClock();
    newGame();
    sent.length = toasts.length = 0;
    vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((text) => void toasts.push(String(text)));
    Object.assign(services, {
      HttpManager: { requst: (route: string, fields: object) => void sent.push([route, fields]) },
      MenuTopController: singleton({ refreshUserInfo: () => {} }),
      RewardsListLayer: singleton({ setRewardsDataTaskInfo: () => {} }),
    });
    return endClock;
  });
  afterEach(() => {
    for (const view of views.viewList.values()) view.closeView();
  });
}
