import { useState } from 'react';
import { View } from 'react-native';

import { VehiclePicker } from '@/components/inputs/recordPickers';
import { ThemedText } from '@/components/text/ThemedText';
import { useVehicleChoices } from '@/hooks/recordChoices';
import { sameId } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { colors } from '@/theme';

import { useAnswers } from '../AccidentForm/answers';
import { fieldWidth } from '../AccidentForm/FormField';

export function VehicleField() {
  const { opening, setFieldValue } = useAnswers();
  const choices = useVehicleChoices();
  const [picked, setPicked] = useState<VehicleRecord>();
  const vehicle = picked ?? choices.options.find(({ id }) => sameId(id, opening.vehicle_id));
  return (
    <View>
      <ThemedText>
        Select vehicle
        <ThemedText color={colors.errorRed}> (Required Field)</ThemedText>
      </ThemedText>
      <VehiclePicker
        {...choices}
        placeHolder="Select Option"
        width={fieldWidth}
        selected={vehicle?.vehicle_number}
        onSelect={chosen => {
          setPicked(chosen);
          setFieldValue('vehicle_id', String(chosen.id));
        }}
      />
    </View>
  );
}
