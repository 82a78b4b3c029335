/** The short errands that come with what the story opens, as the mission book tells them and as the server pays them. */
import type { StoryTask } from '../../../src/state/rows';
import { features } from './openings';

export const firstErrandOf = (feature: number): string => `first${feature}`;

/** Under the number of what has opened, beside the stories that people tell. */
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
