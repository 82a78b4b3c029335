/** Commands of story scenes and of duels. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script41_29_MapFaceAppear } from './country/Script41_29_MapFaceAppear';
import { Script42_2a_MapFaceMove } from './country/Script42_2a_MapFaceMove';
import { Script43_2b_MapFaceDisAppear } from './country/Script43_2b_MapFaceDisAppear';
import { Script44_2c_MapTellInfo } from './country/Script44_2c_MapTellInfo';
import { duels } from './duels';
import { Script45_2d_TestActorClicked } from './figures/Script45_2d_TestActorClicked';
import { Script47_2f_ClearActor } from './figures/Script47_2f_ClearActor';
import { Script48_30_ActorAppear } from './figures/Script48_30_ActorAppear';
import { Script51_33_ActorTurn } from './figures/Script51_33_ActorTurn';
import { Script52_34_ActorAction } from './figures/Script52_34_ActorAction';
import { Script29_1d_PaletteSet } from './Script29_1d_PaletteSet';
import { Script31_1f_ChangeViewPoint } from './Script31_1f_ChangeViewPoint';
import { Script32_20_HeadStateSet } from './Script32_20_HeadStateSet';
import { Script34_22_MovieSet } from './Script34_22_MovieSet';
import { Script35_23_SoundSet } from './Script35_23_SoundSet';
import { Script36_24_MusicSet } from './Script36_24_MusicSet';
import { Script39_27_BGSet } from './Script39_27_BGSet';
import { Script40_28_FreeMove } from './Script40_28_FreeMove';
import { Script103_67_ChapterName } from './Script103_67_ChapterName';

export const story: CommandClasses = {
  ...duels,
  [codes.CMD_1d]: Script29_1d_PaletteSet,
  [codes.CMD_CHANGE_VIEWPOINT]: Script31_1f_ChangeViewPoint,
  [codes.CMD_HEAD_STATE_SET]: Script32_20_HeadStateSet,
  [codes.CMD_MOVIE_SET]: Script34_22_MovieSet,
  [codes.CMD_SOUND_SET]: Script35_23_SoundSet,
  [codes.CMD_MUSIC_SET]: Script36_24_MusicSet,
  [codes.CMD_BG_SET]: Script39_27_BGSet,
  [codes.CMD_28]: Script40_28_FreeMove,
  [codes.CMD_MAP_FACE_APPEAR]: Script41_29_MapFaceAppear,
  [codes.CMD_MAP_FACE_MOVE]: Script42_2a_MapFaceMove,
  [codes.CMD_MAP_FACE_DISAPPEAR]: Script43_2b_MapFaceDisAppear,
  [codes.CMD_MAP_TELL_INFO]: Script44_2c_MapTellInfo,
  [codes.CMD_TEST_ACTOR_CLICKED]: Script45_2d_TestActorClicked,
  [codes.CMD_CLEAR_ACTOR]: Script47_2f_ClearActor,
  [codes.CMD_ACTOR_APPEAR]: Script48_30_ActorAppear,
  [codes.CMD_ACTOR_TURN]: Script51_33_ActorTurn,
  [codes.CMD_ACTOR_ACTION]: Script52_34_ActorAction,
  [codes.CMD_CHAPTER_NAME]: Script103_67_ChapterName,
};
