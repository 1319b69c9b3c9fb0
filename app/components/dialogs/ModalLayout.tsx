import { ModalFrame, type ModalFrameProps } from './ModalFrame';

/** Content of any kind in the middle of the screen. */
export const ModalLayout = (props: ModalFrameProps) => <ModalFrame {...props} />;
