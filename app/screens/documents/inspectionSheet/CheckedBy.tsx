import { useId } from 'react';
import { View } from 'react-native';

import { FieldError } from '@/components/inputs/input/FieldError';
import { CardSection } from '@/components/layout/CardSection';
import { ZoomablePicture } from '@/components/media/ZoomablePicture';
import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { heightRatio, widthRatio } from '@/theme';

import { DayField } from '../fields/DayField';

type Props = {
  date: string;
  minimumDate?: Date;
  error?: string;
  onPick: (day: string) => void;
};

/** Who has checked the sheet and when, with the signature. */
export function CheckedBy({ date, minimumDate, error, onPick }: Props) {
  const user = useAppSelector(activeUser);
  const signature = user?.signatory?.digital_signature_image_url;
  const errorId = useId();

  return (
    <CardSection title="Checked by:">
      <ThemedText>{user?.full_name}</ThemedText>
      {signature ? <ZoomablePicture isFixed uri={signature} label="Signature" style={picture} /> : null}
      <View>
        <DayField
          label="Date:"
          placeholder="Select date"
          value={date}
          minimumDate={minimumDate}
          maximumDate={new Date()}
          onPick={onPick}
        />
        <FieldError id={errorId} error={error} />
      </View>
    </CardSection>
  );
}

const picture = { width: widthRatio(40), height: heightRatio(10) };
