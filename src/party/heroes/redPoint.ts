/** Works out anew whether a hero can rise, and marks him wherever the player sees him. */
import { services } from '../../services';

export function resetRedPoint(actorId: number): void {
  services.HeroRedPoint?.getInstance().resetActorRedPoint(actorId, () => {
    services.HeroInfoController?.getInstance().refreshButtonRedPoint();
    services.MainMenuController?.getInstance().showHeroRedPoint();
  });
}
