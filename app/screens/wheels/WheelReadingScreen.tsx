import { useState, type ComponentProps, type PropsWithChildren } from 'react';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';
import { useConfirmedSubmit, type ConfirmedSubmit } from '@/hooks/useConfirmedSubmit';
import { useLeaveQuestion } from '@/hooks/useLeaveQuestion';

import { SteeringSide } from './SteeringSide';

type Props = PropsWithChildren<{
  title: string;
  /** Of the vehicle or trailer, where the title doesn't name it. */
  number?: string;
  /** Trailers have none. */
  odometer?: ComponentProps<typeof OdometerSection>;
  /** Whether a wheel was read: leaving would throw it away. */
  isBegun: boolean;
  isDisabled?: boolean;
  send: ConfirmedSubmit['send'];
}>;

/** The frame of all tyre and torque readings. Whatever keeps a report from being saved leads back to the plan. */
export function WheelReadingScreen({ title, number, odometer, isBegun, isDisabled, send, children }: Props) {
  const [isSent, setIsSent] = useState(false);
  const leaveQuestion = useLeaveQuestion(isBegun && !isSent);
  const { confirm, modal } = useConfirmedSubmit({
    async send(takeBack) {
      const goOn = await send(takeBack);
      setIsSent(goOn !== undefined);
      return goOn;
    },
    closesOnRefusal: true,
  });
  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody foot={<BaseImageButton text="Save" width={90} isDisabled={isDisabled} onPress={confirm} />}>
        {odometer && (
          <StepCard>
            <OdometerSection {...odometer} />
          </StepCard>
        )}
        <SteeringSide number={number} />
        {children}
      </FormBody>
      {modal}
      {leaveQuestion}
    </HeaderWithTitleLayout>
  );
}
