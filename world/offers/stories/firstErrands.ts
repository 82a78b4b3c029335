/** The first errand for each new feature, as the mission book shows it. A courier in the inns pays for them. */
import type { StoryStage, StoryTask } from '../../../src/state/rows';
import { placeIds } from '../../tables/places';
import { features } from './openings';

export const firstErrandOf = (feature: number): string => `first${feature}`;

/** Numbers by which the courier asks the server whether any errand is done, and whether that for a feature is. */
export const ANY_DONE = 500;
export const doneNumberOf = (feature: number): number => ANY_DONE + feature;

export const courierSpot = [4, 8] as const;
/** What the book says once an errand is done. */
export const waitingReward: Pick<StoryStage, 'info' | 'Location'> = {
  info: '办妥了！赏钱托在<color=red>客栈</color>的信使手里，去向他领罢。',
  Location: [placeIds.inn, ...courierSpot],
};

/** Errands as missions. Their number is that of the feature, and they stand among the side stories. */
export const firstErrands: readonly StoryTask[] = features.map(({ id, errand }) => {
  const { name, short, story, reward, place } = errand;
  return {
    type: 2,
    data: {
      name,
      chapter: '新事',
      missionid: id,
      stage: [
        {
          id: 1,
          name,
          shortmessage: short,
          info: story,
          Explain: '',
          NowRate: 0,
          taskInfo: reward,
          ...(place && { Location: place }),
        },
      ],
    },
  };
});
