/** Classes that the scripts of maps may use. What is not opened here stays out of their reach. */
import { exposeAll, exposeStatics } from '../../engine/expr';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Command } from '../api/Command';
import { Game_Followers } from '../characters/Game_Followers';
import { Game_Player } from '../characters/Game_Player';
import { Game_Vehicle } from '../characters/Game_Vehicle';
import { Game_Event } from '../events/Game_Event';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { DetectController } from '../search/DetectController';
import { Game_TrainData } from '../training/Game_TrainData';
import { Game_Map } from '../world/Game_Map';
import { Game_Screen } from '../world/Game_Screen';
import { Game_Timer } from '../world/Game_Timer';

const LIVE = [
  Game_Map,
  Game_Event,
  Game_Player,
  Game_Vehicle,
  Game_Followers,
  Game_Interpreter,
  Game_Screen,
  Game_Timer,
  Game_TrainData,
  DetectController,
];

for (const live of LIVE) exposeAll(live as never);
for (const owner of [GameDataManager, ObjectManager, Command]) exposeStatics(owner);

/** The state's own objects add themselves to the services; whoever has come by now is opened. */
const STATE = ['Game_Party', 'Game_Actors', 'Game_Actor', 'Game_Troop', 'Game_Switches', 'Game_Variables'] as const;
for (const name of STATE) {
  const live = (services as unknown as Record<string, unknown>)[name];
  if (live) exposeAll(live as never);
}
