/** What a campaign lives on, by the number that commands have for it: its money, its stage, and how far it is extended. */
import { SRPGApp } from '../../SRPGApp';

export const [MONEY, STAGE, EXTENT] = [0, 1, 2];

export function fundOf(field: number): number | undefined {
  const { history } = SRPGApp;
  return [history.GetMoney(), history.game_scene, history.extend_value][field];
}
