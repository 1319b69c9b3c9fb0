import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { colors, radius } from '@/theme';

type Props = ViewProps & {
  isError?: boolean;
  /** Colours of the border while the field is in use, and with an error: dark pages need others. */
  activeColor?: string;
  errorColor?: string;
};

/** The bordered row around a text field. The border is darker while something in it has the focus. */
export function FieldBox({
  isError,
  activeColor = colors.primary,
  errorColor = colors.errorRed,
  style,
  ...props
}: Props) {
  const [isInUse, setIsInUse] = useState(false);
  return (
    <View
      {...props}
      onFocus={() => setIsInUse(true)}
      onBlur={() => setIsInUse(false)}
      style={[
        styles.box,
        style,
        isInUse && { borderColor: activeColor },
        isError && { borderColor: errorColor },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
  },
});
