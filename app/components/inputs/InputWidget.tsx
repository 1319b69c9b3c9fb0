import { memo } from 'react';

import { LabelledInput, type LabelledInputProps } from './input/LabelledInput';

export type InputWidgetProps = Omit<LabelledInputProps, 'grows'>;

/** The labelled input of nearly every form. */
export const InputWidget = memo(function InputWidget(props: InputWidgetProps) {
  return <LabelledInput {...props} />;
});
