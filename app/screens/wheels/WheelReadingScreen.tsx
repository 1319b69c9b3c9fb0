import { useState, type ComponentProps, type PropsWithChildren } from 'react';

import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';
import { useConfirmedSubmit, type ConfirmedSubmit } from '@/components/dialogs/useConfirmedSubmit';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import type { Id } from '@/records/common';

import { NoWheelPlan } from './NoWheelPlan';
import { SteeringSide } from './SteeringSide';
import type { Reading } from './useReading';

type Props = PropsWithChildren<{
  title: string;
  /** Number of the vehicle or trailer, if the title doesn't name it. */
  number?: string;
  reading: Omit<Reading, 'setWheels'>;
  /** The last odometer reading. Trailers have none. */
  lastOdometer?: Id;
  /** How the loading of the wheel plans stands, if they are needed. */
  plans?: ComponentProps<typeof NoWheelPlan>;
  isDisabled?: boolean;
  /** Sends the report. `about` is for the queue. */
  send: (about: ReturnType<Reading['about']>) => ReturnType<ConfirmedSubmit['send']>;
}>;

/** The frame of all tyre and torque readings. If something keeps the report from being saved, the plan shows again. */
export function WheelReadingScreen({
  title,
  number,
  reading,
  lastOdometer,
  plans,
  isDisabled,
  send,
  children,
}: Props) {
  const { wheels, odometer, isBegun } = reading;
  const hasPlan = wheels.length > 0;
  const hasOdometer = lastOdometer !== undefined;
  const [isSent, setIsSent] = useState(false);
  const leaveQuestion = useLeaveQuestion(() => isBegun && !isSent, { forget: reading.forget });
  const { confirm, modal } = useConfirmedSubmit({
    async send(takeBack) {
      const goOn = await send(reading.about(takeBack));
      setIsSent(goOn !== undefined);
      return goOn;
    },
    closesOnRefusal: true,
  });
  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody
        button={{
          text: 'Save',
          isDisabled: isDisabled || !hasPlan || (hasOdometer && !odometer),
          onPress: confirm,
        }}
      >
        {hasOdometer && (
          <StepCard>
            <OdometerSection
              value={odometer}
              onChangeValue={reading.setOdometer}
              lastReading={`Last Odometer reading : ${lastOdometer}`}
            />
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
