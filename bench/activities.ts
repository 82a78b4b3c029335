/** Measures the activity window when every activity runs. */
import { type ActivityEntry, activityGroups } from '../src/net/routes/activities';
import { services } from '../src/services';
import { startGame } from './bag';
import { median } from './Measure';
import { drawStage, finishDrawing } from './stage';

/** Replaces the server: its answers list all activities, and a page with ten rewards. */
async function prepare(): Promise<void> {
  await startGame();
  const { offers } = await import('../world/index');
  const all = offers.festivals.map(({ type, name }, index): ActivityEntry => {
    services.ActivityRedPoint.getInstance().setData({ type, activityID: index, data: { show: true, rewards: [1] } });
    return { type, name, activityID: index, isOver: false };
  });
  const groups = Object.entries(activityGroups).map(
    ([group, types]) => [group, all.filter(({ type }) => types.includes(type))] as const,
  );
  const grouped = groups.flatMap(([, members]) => members);
  const running = { normalState: all.filter((entry) => !grouped.includes(entry)), ...Object.fromEntries(groups) };
  const activityData = Array.from({ length: 10 }, (_, index) => ({
    state: index % 3,
    ...offers.yuanbaoSpending[index % 6],
  }));
  const page = { activityData, rewardsData: [], vipRewardsData: [], total: 0, des: '', timeString: '' };
  const { HttpManager } = services;
  const answer = (data: object) => async () => ({ state: 0, ...page, data });
  Object.assign(HttpManager, {
    allactivitystateNew: answer(running),
    getviprewardsdata: answer(page),
    getconsumeyuanbaoactivity: answer(page),
    removeredpoint: () => {},
  });
}

let ready: Promise<void> | null = null;
const prepared = () => {
  ready ??= prepare();
  return ready;
};

export async function costOfActivities(): Promise<number> {
  await prepared();
  const activities = services.ActivityController.getInstance();
  const costs: number[] = [];
  for (let time = 0; time < 5; time++) {
    activities.getSpecialActivityType('消耗元宝');
    const start = performance.now();
    activities.show();
    // Lets the page draw the answers.
    await new Promise((done) => setTimeout(done));
    drawStage();
    finishDrawing();
    costs.push(performance.now() - start);
    activities.remove();
  }
  return median(costs);
}

export async function pagesOfDots(): Promise<number> {
  await prepared();
  const activities = services.ActivityController.getInstance();
  activities.show();
  await new Promise((done) => setTimeout(done));
  let pageCount = 0;
  const { createActivity } = activities;
  activities.createActivity = (entry) => {
    pageCount += 1;
    return createActivity.call(activities, entry);
  };
  activities.refreshRedPoint();
  drawStage();
  activities.createActivity = createActivity;
  activities.remove();
  return pageCount;
}
