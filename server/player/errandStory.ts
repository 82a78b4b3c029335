/** Writes an errand into the player's book of missions, with the way to the person who waits for him. */
import { MissionKind } from '../../src/state/missionCodes';
import type { StoryStage, StoryTask } from '../../src/state/rows';
import { maps } from '../../world/maps/index';

type Told = Pick<StoryStage, 'name' | 'shortmessage' | 'info' | 'taskInfo'> & Partial<StoryStage>;

export function locate(map: number, eventName: string): [map: number, x: number, y: number] | undefined {
  const event = maps.get(map)?.events.find((candidate) => candidate?.name === eventName);
  return event ? [map, event.x, event.y] : undefined;
}

export function errandStory(
  missionid: number,
  name: string,
  { map, eventName }: { map: number; eventName: string },
  told: Told,
): StoryTask {
  const Location = locate(map, eventName);
  const stage = { id: 1, Explain: '', NowRate: 0, ...(Location && { Location }), ...told };
  return { type: MissionKind.BRANCH, data: { name, chapter: '差事', missionid, stage: [stage] } };
}
