/** What a list hands to its form for a new record. */
export type AddRecordProps = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Called after a save. `isHere`: the form still shows, and is to be closed. */
  onComplete: (isHere: boolean) => void;
};
