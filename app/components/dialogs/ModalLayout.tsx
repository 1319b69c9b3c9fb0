import type { ComponentProps } from 'react';

import { ModalFrame } from './ModalFrame';

/** Content of any kind in the middle of the screen. */
export const ModalLayout = (props: ComponentProps<typeof ModalFrame>) => <ModalFrame {...props} />;
