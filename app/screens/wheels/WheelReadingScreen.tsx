import type { ComponentProps, PropsWithChildren } from 'react';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';
import { useConfirmedSubmit, type ConfirmedSubmit } from '@/hooks/useConfirmedSubmit';

import { SteeringSide } from './SteeringSide';

type Props = PropsWithChildren<{
  title: string;
  /** Trailers have none. */
  odometer?: ComponentProps<typeof OdometerSection>;
  isDisabled?: boolean;
  send: ConfirmedSubmit['send'];
}>;

/** The frame of all tyre and torque readings. Whatever keeps a report from being saved leads back to the plan. */
export function WheelReadingScreen({ title, odometer, isDisabled, send, children }: Props) {
  const { confirm, modal } = useConfirmedSubmit({ send, closesOnRefusal: true });
  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody foot={<BaseImageButton text="Save" width={90} isDisabled={isDisabled} onPress={confirm} />}>
        {odometer && (
          <StepCard>
            <OdometerSection {...odometer} />
          </StepCard>
        )}
        <SteeringSide />
        {children}
      </FormBody>
      {modal}
    </HeaderWithTitleLayout>
  );
}
