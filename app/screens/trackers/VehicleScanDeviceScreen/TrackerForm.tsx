import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { InputWidget, type InputWidgetProps } from '@/components/inputs/InputWidget';
import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, widthRatio } from '@/theme';

import { ScreenLayer } from './ScreenLayer';
import { generations, isComplete, vendors, type TrackerDeviceForm } from './deviceForm';

type Typed = 'IMEI' | 'iccid' | 'model' | 'device_no';
type Field = Pick<InputWidgetProps, 'placeholder' | 'maxLength' | 'keyboardType'> & {
  name: Typed;
  hint: string;
};

const fieldsWith = (iccidHint: string): Field[] => [
  {
    name: 'IMEI',
    placeholder: 'Enter IMEI Number',
    maxLength: 15,
    keyboardType: 'numeric',
    hint: 'IMEI must be at least 15 characters.',
  },
  { name: 'iccid', placeholder: 'ICCID', maxLength: 19, keyboardType: 'numeric', hint: iccidHint },
  { name: 'model', placeholder: 'Model No', maxLength: 19, hint: 'Model Number (Required)' },
  {
    name: 'device_no',
    placeholder: 'Device No',
    maxLength: 19,
    keyboardType: 'numeric',
    hint: 'Device Number (Required)',
  },
];

const selects = [
  { name: 'gen', label: 'Device Generation', data: generations },
  { name: 'vendor', label: 'Device Vendor', data: vendors },
] as const;

/** The texts for fitting a new tracker, and for correcting the record of a fitted one. */
const modes = {
  add: { button: 'Save', fields: fieldsWith('ICCID must be at least 19 characters (Optional)') },
  edit: { button: 'Update', fields: fieldsWith('ICCID (Optional)') },
};

type Props = {
  mode: keyof typeof modes;
  vehicleNumber: string;
  form: TrackerDeviceForm;
  onChange: (changes: Partial<TrackerDeviceForm>) => void;
  isSaving: boolean;
  onSave: () => void;
  onClose: () => void;
};

export function TrackerForm({ mode, vehicleNumber, form, onChange, isSaving, onSave, onClose }: Props) {
  const { button, fields } = modes[mode];
  return (
    <ScreenLayer label={vehicleNumber}>
      <HeaderWithTitleLayout title={vehicleNumber} isShowBack={false} isCrossEnabled onCrossPress={onClose}>
        <FormBody
          foot={
            <ButtonWidget
              w={90}
              fontSize="title"
              isDisabled={!isComplete(form)}
              isLoading={isSaving}
              onPress={onSave}
            >
              {button}
            </ButtonWidget>
          }
        >
          {fields.map(({ name, hint, ...field }) => (
            <Hinted key={name} hint={hint}>
              <InputWidget
                {...field}
                accessibilityLabel={field.placeholder}
                value={form[name]}
                onChangeText={text => onChange({ [name]: text })}
              />
            </Hinted>
          ))}
          {selects.map(({ name, label, data }) => (
            <Hinted key={name} hint={`${label} (Required)`}>
              <ValueSelectDropdown
                label={label}
                placeHolder={`Select ${label}`}
                data={data}
                value={form[name]}
                height={6}
                onSelect={({ value }) => onChange({ [name]: value })}
              />
            </Hinted>
          ))}
        </FormBody>
      </HeaderWithTitleLayout>
    </ScreenLayer>
  );
}

const Hinted = ({ hint, children }: PropsWithChildren<{ hint: string }>) => (
  <View style={styles.field}>
    {children}
    <ThemedText fontSize="small" color={colors.textGrey}>
      {hint}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({ field: { gap: gap.lines, width: widthRatio(90) } });
