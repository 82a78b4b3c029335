/** The kept campaign that every new player of the tactics mode finds: its stage, the story before the battle. */
export const startStory = {
  game_scene: 1,
  var1: [],
  var2: [],
  var3: [],
  game_state: 2,
  event_name: '',
  scene_name: '',
  battle_name: '',
  chapter_name: '',
};
