import type { PropsWithChildren } from 'react';

import { PageModal } from '@/components/dialogs/PageModal';

type Props = PropsWithChildren<{
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}>;

/** The page on which a defect is described. */
export const ModalWithBackButton = ({ isModalVisible, setModalVisible, children }: Props) => (
  <PageModal title="Add Instant Defect" isVisible={isModalVisible} onClose={() => setModalVisible(false)}>
    {children}
  </PageModal>
);
