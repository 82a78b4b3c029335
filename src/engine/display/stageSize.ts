/** Size of the stage in its own pixels: fixed when the page starts, read by every node whose parent has no size. */
export const stageSize = { width: 1920, height: 1080 };

/**
 * Gives the stage the aspect ratio of the window. One side keeps its design length, the other one is never shorter than
 * its own. The result is not rounded.
 */
export function fitStage(design: { width: number; height: number }, windowWidth: number, windowHeight: number) {
  const { width, height } = design;
  return width / height > windowWidth / windowHeight
    ? { width, height: (width * windowHeight) / windowWidth }
    : { width: (height * windowWidth) / windowHeight, height };
}
