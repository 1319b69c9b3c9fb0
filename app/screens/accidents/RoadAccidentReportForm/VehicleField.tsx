import { useState } from 'react';
import { View } from 'react-native';

import { VehiclePicker } from '@/components/inputs/recordPickers';
import { ThemedText } from '@/components/text/ThemedText';
import { useVehicleChoices } from '@/hooks/useVehicleChoices';
import type { VehicleRecord } from '@/records/vehicle';
import { colors } from '@/theme';

import { useAnswers } from '../AccidentForm/answers';
import { fieldWidth } from '../AccidentForm/FormField';

export function VehicleField() {
  const { setFieldValue } = useAnswers();
  const [vehicle, setVehicle] = useState<VehicleRecord>();
  return (
    <View>
      <ThemedText>
        Select vehicle
        <ThemedText color={colors.errorRed}> (Required Field)</ThemedText>
      </ThemedText>
      <VehiclePicker
        {...useVehicleChoices()}
        placeHolder="Select Option"
        width={fieldWidth}
        selected={vehicle?.vehicle_number}
        onSelect={chosen => {
          setVehicle(chosen);
          setFieldValue('vehicle_id', String(chosen.id));
        }}
      />
    </View>
  );
}
