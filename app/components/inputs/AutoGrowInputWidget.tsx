import { memo } from 'react';

import type { InputWidgetProps } from './InputWidget';
import { LabelledInput } from './input/LabelledInput';

/** An `InputWidget` that grows with its text. */
export const AutoGrowInputWidget = memo(function AutoGrowInputWidget(
  props: Omit<InputWidgetProps, 'height'>,
) {
  return <LabelledInput {...props} grows />;
});
