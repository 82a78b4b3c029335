/**
 * Tells the player when a hero is back from a field or a tree while the line-up has a free place. A button leads there.
 */
import { leadOn } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { openCells } from '../../party/battlers/BattlerFormation';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { ObjectManager } from '../../state/ObjectManager';

const GAP = '阵中还有空位';

export function tellOfGap(): void {
  if (!Functions.isRPG()) return;
  const { formation, formationType } = services.FormationsData.getCurrentFormation();
  const team = formation.flat().filter(Boolean);
  const idle = ObjectManager.$gameParty.spareMembers().find((hero) => !team.includes(hero.actorId()));
  if (idle && team.length < openCells(formationType).length) toast(`${idle.name}正闲着，${GAP}`);
}

leadOn({ words: GAP, label: '去布阵', go: () => services.FormationController.getInstance().showFormationLayer() });
