/**
 * The pages of the activity window by the type of their activity. Each registers itself in its own folder:
 *
 *     addUsualPage('payRMB', TotalPayRewardsController);
 *
 * A type without a page has no entry in the menu. The days on which it runs stand in `world/offers/festivals/`, what
 * the server answers in `server/routes/activities/`, its banner and what its rows ask for in `world/art/activities/`.
 */
import type { ActivityEntry, ActivityType } from '../../../net/routes/activities';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { PageController } from './PageController';
import { titles } from './titles';

/** A page as the window knows it: the activity whose dot it has, and how to show it. */
export interface ActivityPage {
  readonly _activityType: string;
  readonly _activityID: number;
  show(): void;
}

type MakePage = (panel: UI_Task_Sign_ActivityUI, title: string, activity: ActivityEntry) => ActivityPage;

const pages = new Map<ActivityType, MakePage>();

export function addPage(type: ActivityType, make: MakePage): void {
  pages.set(type, make);
}

type UsualPage = new (...made: ConstructorParameters<typeof PageController>) => ActivityPage;

/** Adds a page that is made with nothing but the arguments of `PageController`. */
export function addUsualPage(type: ActivityType, Page: UsualPage): void {
  addPage(type, (panel, title, { activityID }) => new Page(panel, title, activityID, type));
}

export function makePage(panel: UI_Task_Sign_ActivityUI, activity: ActivityEntry): ActivityPage | null {
  const make = pages.get(activity.type);
  return make ? make(panel, titles[activity.type], activity) : null;
}
