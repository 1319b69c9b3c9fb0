import { useState, type ComponentProps, type PropsWithChildren } from 'react';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';
import { useConfirmedSubmit, type ConfirmedSubmit } from '@/hooks/useConfirmedSubmit';
import { useLeaveQuestion } from '@/hooks/useLeaveQuestion';

import { NoWheelPlan } from './NoWheelPlan';
import { SteeringSide } from './SteeringSide';

type Props = PropsWithChildren<{
  title: string;
  /** Of the vehicle or trailer, where the title doesn't name it. */
  number?: string;
  /** Trailers have none. */
  odometer?: ComponentProps<typeof OdometerSection>;
  /** Whether there are wheels to read. */
  hasPlan: boolean;
  /** Of the wheel plans, where they are still to be loaded. */
  plans?: ComponentProps<typeof NoWheelPlan>;
  /** Whether a wheel was read: leaving would throw it away. */
  isBegun: boolean;
  isDisabled?: boolean;
  send: ConfirmedSubmit['send'];
}>;

/** The frame of all tyre and torque readings. Whatever keeps a report from being saved leads back to the plan. */
export function WheelReadingScreen({
  title,
  number,
  odometer,
  hasPlan,
  plans,
  isBegun,
  isDisabled,
  send,
  children,
}: Props) {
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
      <FormBody
        foot={
          <BaseImageButton text="Save" width={90} isDisabled={isDisabled || !hasPlan} onPress={confirm} />
        }
      >
        {odometer && (
          <StepCard>
            <OdometerSection {...odometer} />
          </StepCard>
        )}
        <SteeringSide number={number} />
        {hasPlan ? children : <NoWheelPlan {...plans} />}
      </FormBody>
      {modal}
      {leaveQuestion}
    </HeaderWithTitleLayout>
  );
}
