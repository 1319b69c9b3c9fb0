/** The properties of a form for a new record, which a list opens. */
export type AddRecordProps = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Called after a save. By then, the form may be closed, or open for another record. */
  onComplete: () => void;
};
