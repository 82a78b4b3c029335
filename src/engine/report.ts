/** Where errors and notices of the engine go: one replaceable handler for each. */

type ErrorHandler = (message: string, stack: string) => void;

let onError: ErrorHandler = (message, stack) => console.error(stack || message);

/** Replaces the one handler for errors that nobody caught. */
export function setErrorHandler(handler: ErrorHandler): void {
  onError = handler;
}

/** Reports an error that must not stop its surroundings. */
export function reportError(error: unknown): void {
  if (error instanceof Error) onError(error.message, error.stack ?? '');
  else onError(String(error), '');
}

/** Runs `work`; an error in it is reported instead of thrown. */
export function guarded(work: () => void): void {
  try {
    work();
  } catch (error) {
    reportError(error);
  }
}
