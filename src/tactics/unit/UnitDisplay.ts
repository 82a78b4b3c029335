/** What is seen of a unit: its pose and for how long, its gear and its states. */
import { unbuilt } from '../unbuilt';

export const UnitDisplay = unbuilt<{
  setState(state: number): number;
  getHeroEquipImage(soltId: number): string | null;
  getAllStateInfo(): { id: number; name: string; info: string; imgid: number }[];
}>();
