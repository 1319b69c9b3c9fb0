import type { CountryCode } from 'libphonenumber-js';
import { memo, useId, useState } from 'react';

import { controlHeight } from '@/theme';
import { TextField } from './TextField';

import { fieldState } from './input/FieldError';
import { InputFrame, type InputFrameProps } from './input/InputFrame';
import { CountryPicker } from './phone/CountryPicker';
import { fullNumber, typedNumber, withinDigits } from './phone/fullNumber';

type Props = Pick<InputFrameProps, 'label' | 'isRequired' | 'marginTop' | 'width'> & {
  /** Percent of the window's height. */
  height?: number;
  placeholder?: string;
  /** The number to begin with, including the code of its country. */
  defaultValue?: string;
  /** The most digits that a British number can have. */
  maxLength?: number;
  /** Called with the number as it was typed. */
  onChangeText?: (text: string) => void;
  /** Called with the number including the code of its country. */
  onChangeFormattedText?: (number: string) => void;
};

/** A phone number with its country. */
export const PhoneInputWidget = memo(function PhoneInputWidget({
  height = 6,
  placeholder,
  defaultValue = '',
  maxLength = 11,
  onChangeText,
  onChangeFormattedText,
  ...frame
}: Props) {
  const errorId = useId();
  const [given] = useState(() => typedNumber(defaultValue));
  const [country, setCountry] = useState(given.country);
  const [typed, setTyped] = useState(given.typed);

  const selectCountry = (chosen: CountryCode) => {
    setCountry(chosen);
    onChangeFormattedText?.(fullNumber(typed, chosen));
  };

  const type = (entry: string) => {
    const text = withinDigits(entry, country, maxLength);
    setTyped(text);
    onChangeText?.(text);
    onChangeFormattedText?.(fullNumber(text, country));
  };

  return (
    <InputFrame
      {...frame}
      errorId={errorId}
      leftElement={<CountryPicker country={country} onSelect={selectCountry} />}
      boxStyle={{ height: controlHeight(height) }}
    >
      <TextField
        {...fieldState(errorId, undefined, frame.isRequired)}
        accessibilityLabel={frame.label}
        autoComplete="tel"
        keyboardType="phone-pad"
        placeholder={placeholder}
        value={typed}
        onChangeText={type}
        style={{ height: '100%' }}
      />
    </InputFrame>
  );
});
