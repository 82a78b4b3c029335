/** The first errand for each new feature, as the mission book shows it. */
import type { StoryTask } from '../../../src/state/rows';
import { features } from './openings';

export const firstErrandOf = (feature: number): string => `first${feature}`;

/** Errands as missions. Their number is that of the feature, and they stand among the side stories. */
export const firstErrands: readonly StoryTask[] = features.map(({ id, button, errand }) => {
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
          ...(button && { pointsAt: button }),
        },
      ],
    },
  };
});
