/** Settings that stories change for the player: how heroes look, who follows him, whether he is guided. */
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { variableIds } from '../../state/variableIds';
import { setVariable } from '../requests/storyTools';
import type { EventApi } from './Command';

type Names = (string | undefined)[];
const pictures = (id: number): Names => {
  const saved = GameDataManager.gameVariables.value(id) as unknown;
  return Array.isArray(saved) ? saved : [];
};

export const StoryChoices = {
  setCharatorPic(actorId: number, battlerImage: string, faceImage: string): void {
    const battlers = pictures(variableIds.battlerPictures);
    const faces = pictures(variableIds.facePictures);
    battlers[actorId] = battlerImage;
    faces[actorId] = faceImage;
    setVariable(variableIds.battlerPictures, battlers);
    setVariable(variableIds.facePictures, faces);
    DataController.getActor(actorId)?.initImages();
    ObjectManager.$gamePlayer.refresh();
  },
  getBattlerImage(actorId: number): string | undefined {
    return pictures(variableIds.battlerPictures)[actorId];
  },
  getHeadImage(actorId: number): string | undefined {
    return pictures(variableIds.facePictures)[actorId];
  },

  /** Stores the setting for the page of the line-up. On the map nobody follows the player. */
  setFollowersVisible(flag: boolean): void {
    setVariable(variableIds.showsFollowers, flag);
  },
  getIsFollowersVisible(): boolean {
    return false;
  },

  setSkipGuild(): void {
    this.enableSkipGuild = true;
  },
  cancelSkipGuild(): void {
    this.enableSkipGuild = false;
  },
  getSkipGuild(): boolean {
    return this.enableSkipGuild;
  },
} satisfies ThisType<EventApi>;
