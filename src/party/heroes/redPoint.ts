/** Works out again whether a hero can rise, and shows it where the player sees the hero. */
import { service } from '../../services';

export function resetRedPoint(actorId: number): void {
  service('HeroRedPoint')
    ?.getInstance()
    .resetActorRedPoint(actorId, () => {
      service('HeroInfoController')?.getInstance().refreshButtonRedPoint();
      service('MainMenuController')?.getInstance().showHeroRedPoint();
    });
}
