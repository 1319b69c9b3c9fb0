/** What a list hands to its form for a new record. */
export type AddRecordProps = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Called after a save. The form may have been closed meanwhile, and opened for another record. */
  onComplete: () => void;
};
