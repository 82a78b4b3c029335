/** Gives scripts access to the map's objects. They may call all operations of these classes. */
import { exposeAll } from '../engine/expr';
import { Game_Message } from '../state/play/Game_Message';
import { Game_System } from '../state/play/Game_System';
import { Game_Temp } from '../state/play/Game_Temp';
import { Game_Followers } from './characters/Game_Followers';
import { Game_Vehicle } from './characters/Game_Vehicle';
import { Game_Player } from './characters/player/Game_Player';
import { Game_Event } from './events/Game_Event';
import { Game_Interpreter } from './interpreter/Game_Interpreter';
import { Game_TrainData } from './training/Game_TrainData';
import { Game_Map } from './world/Game_Map';
import { Game_Screen } from './world/Game_Screen';
import { Game_Timer } from './world/Game_Timer';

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
  Game_Message,
  Game_System,
  Game_Temp,
];

for (const live of LIVE) exposeAll(live as never);
