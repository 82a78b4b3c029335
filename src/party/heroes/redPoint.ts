/** Checks again whether a hero can be improved, and updates his red dots. */
import { services } from '../../services';

export function resetRedPoint(actorId: number): void {
  services.HeroRedPoint?.getInstance().resetActorRedPoint(actorId, () => {
    services.HeroInfoController?.getInstance().refreshButtonRedPoint();
    services.MainMenuController?.getInstance().showHeroRedPoint();
  });
}
