/** Texts in map documents write some things shorter than the scripts know them. */
export const SHORT_NAMES: readonly (readonly [name: string, accessor: string])[] = [
  ['$dataCircleMissionNPC', 'GameDataManager.getCircleMissionNPC()'],
  ['$gameVariables', 'GameDataManager.getGameVariables()'],
  ['$questions', 'GameDataManager.getQuestions()'],
  ['$gameMap', 'ObjectManager.getGame_Map()'],
];

const rewritten = (text: string) =>
  SHORT_NAMES.reduce((before, [name, accessor]) => before.replaceAll(name, accessor), text);

/** Changes the command's own list, so that the work is done once. */
export function transformCommand<T extends unknown[]>(parameters: T): T {
  parameters.forEach((parameter, index) => {
    if (typeof parameter === 'string' && parameter.includes('$')) parameters[index] = rewritten(parameter);
  });
  return parameters;
}
