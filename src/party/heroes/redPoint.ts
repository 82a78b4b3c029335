/** Works out again whether a hero can rise, and shows it where the player sees the hero. */
import { services } from '../../services';

export function resetRedPoint(actorId: number): void {
  services.HeroRedPoint?.getInstance().resetActorRedPoint(actorId, () => {
    services.HeroInfoController?.getInstance().refreshButtonRedPoint();
    services.MainMenuController?.getInstance().showHeroRedPoint();
  });
}
