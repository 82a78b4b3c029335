/** Values of the campaign, by the number that commands use: money, stage and extent (`extend_value`). */
import { SRPGApp } from '../../SRPGApp';

export const [MONEY, STAGE, EXTENT] = [0, 1, 2];

export function fundOf(field: number): number | undefined {
  const { history } = SRPGApp;
  return [history.GetMoney(), history.game_scene, history.extend_value][field];
}
