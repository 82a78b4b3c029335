/** Operations that both lists of the line-up use. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ObjectManager } from '../../../state/ObjectManager';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import { isGeneral, type LegionItemData } from '../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';

/** Sends a legion into the line-up, or back among those who can be chosen. */
export function changeLineup(legionData: LegionItemData | null, isUp: boolean): void {
  if (legionData) MessageHelper.event(MessageConst.MASSAGE_MANOEUVRE_FIGHT_LEGION_CHANGE, { legionData, isUp });
}

/** Names of a legion's general and flag, as far as it has them. */
export function leadersOf({ actorID, flagID }: LegionItemData): string[] {
  const general = isGeneral(actorID) ? ObjectManager.$gameParty.getActorById(actorID)?.name : '';
  const flag = flagID ? ManoeuvreDataBranchManage.getInstance().getFlagDataBySelfId(flagID) : undefined;
  const flagName = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID)?.name;
  return [general, flagName].filter((name): name is string => !!name);
}
