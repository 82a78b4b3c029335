/** Changes what the shown hero wears in one slot. The player picks the piece in the older bag. */

import { toast } from '../../app/popups/toast';
import type { Button } from '../../engine/index';
import { putOn } from '../../party/heroes/HeroGear';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import type { EquipStats } from '../../state/rows';
import { whereabouts } from '../bag/queries/types';
import type { Hero } from '../hero/roster/HeroMainData';
import type { EquipListEntry } from '../olderBag/pieces/PlayerEquipData';

const text = (index: number, usual: string) => Functions.getMultilingualString(39, index, usual);

interface Screen {
  readonly shown: Hero | undefined;
  /** Lists the heroes again, as they are now. */
  reload(): void;
}

/** Puts a piece on, or takes one off. The bag closes at once, and a refused change leaves everything as it was. */
function wear(screen: Screen, hero: Hero, slot: number, piece: EquipStats | null): void {
  services.HttpManager.changeEquip(hero._actorId, slot, piece?.selfID ?? 0, (reply) => {
    if (reply.state !== 0) return toast(reply.data);
    putOn(hero, slot, piece);
    // The bag has closed before the reply, and counted the old gear.
    services.PlayerInfoController?.getInstance().setRefreshCe();
    screen.reload();
  });
  services.EquipMenuController.getInstance().closeMenuLayer();
}

const label = ({ actorData }: EquipListEntry, button: Button): void => {
  button.label = actorData ? text(2, '卸 下') : text(3, '换 装');
};

export function changeGear(screen: Screen, slot: number): void {
  // Strengthening in the open bag may sort the heroes anew. The change is for the hero who was shown before.
  const hero = screen.shown;
  if (!hero) return;
  const [pieces, bag] = [services.PlayerEquipController.getInstance(), services.EquipMenuController.getInstance()];
  const choice = [hero._actorId, slot + 1, whereabouts.IN_BAG, slot + 1, 0] as const;
  if (!pieces.getEquipWithActorEquip(...choice).length) return toast(text(1, '缺少可佩带装备'));
  bag.showMenuLayer(0);
  bag.showChangeEquipLayer(...choice);
  bag.setChangeButton((piece) => wear(screen, hero, slot, piece), label);
  pieces._BattleConfigLayerCallBack = () => screen.reload();
}
