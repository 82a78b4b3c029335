/** Activities that run for a limited time, and the red dots that mark news in them. */
import { TouchInput } from '../../app/input/TouchInput';
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { variableIds } from '../../state/variableIds';
import type { Game_Map } from '../world/Game_Map';
import { setVariable } from './storyTools';

export const MapActivities = {
  async getCurrentActivityInfo(): Promise<void> {
    await this.whileEventWaits(async () => {
      // If the request fails, the variables stay as they are and the story continues.
      const answer = await services.HttpManager.getCurrentActivityInfo().catch(() => null);
      if (!answer) return;
      TouchInput.clear();
      const { task } = answer;
      setVariable(variableIds.giftIsThere, task ? 1 : 0);
      if (!task) return;
      setVariable(variableIds.giftTitle, task.title);
      setVariable(variableIds.giftReason, task.message);
      setVariable(variableIds.giftTime, task.time);
      this._activityTaskId = task.taskID;
    });
  },

  getCurrentActivityAward(): void {
    if (this._activityTaskId) void this.executeTask(this._activityTaskId);
  },

  getActivityRedPoint(callback?: () => void): void {
    services.HttpManager.getredpointdata([], (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      // The counts of these dots are only ever increased, so the old ones are removed first. The reply contains all of
      // them.
      services.QiTianLeRedPoint?.getInstance.forget();
      for (const record of reply.data.redPointData) {
        const store = record.type === 'kaifuqitianle' ? 'QiTianLeRedPoint' : 'ActivityRedPoint';
        services[store]?.getInstance().setData(record);
      }
      callback?.();
    });
  },
} satisfies ThisType<Game_Map>;
