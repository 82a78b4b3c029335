import { expect, it, vi } from 'vitest';
import { settle } from '../../../engine/testing';
import { Command } from '../../../map/api/Command';
import { openMap } from '../../../map/testing';
import { AStarPathFinding } from '../../../map/ways/AStarPathFinding';
import '../../../net/HttpManager';
import { answerRequests } from '../../../net/testing';
import { MissionKind, StageStatus } from '../../../state/missionCodes';
import './MissionController';

it('leads on in a side story that the player has begun, and in no other one', async () => {
  openMap(['....']);
  const setsOut = vi.spyOn(AStarPathFinding.getInstance(), 'startPathFinding').mockImplementation(() => {});
  const stage = [{ id: 1 }, { id: 2, Location: [5, 30, 27] }];
  answerRequests(() => ({ state: 0, data: [{ type: MissionKind.BRANCH, data: { missionid: 202, stage } }] }));
  Command.setMissionStage(MissionKind.BRANCH, 202, 2, StageStatus.ACTIVE);
  for (const missionId of [201, 202]) Command.followMission(missionId);
  await settle();
  expect(setsOut.mock.calls.map(([...place]) => place.slice(0, 3))).toEqual([[5, 30, 27]]);
});
