export type TermsSection = {
  heading: string;
  /** A point may have examples below it. */
  text: string | (string | { point: string; examples: string[] })[];
};

export const introduction =
  'Ruvo is the chatbot of the Drovik web application. By using it you agree to the terms below.';

export const sections: TermsSection[] = [
  {
    heading: '1. Service Overview',
    text: 'Ruvo answers only from content inside the platform and does not search the internet. It works at all hours and does not replace professional advice.',
  },
  {
    heading: '2. Non-Advisory Nature',
    text: [
      'Ruvo gives general information only.',
      {
        point:
          'Its answers are no personal, financial, legal or medical advice. For example, don’t rely on it to decide:',
        examples: [
          'whether a vehicle is roadworthy',
          'how to respond to a fine or a letter from an authority',
          'whether a driver is fit to drive',
        ],
      },
    ],
  },
  {
    heading: '3. Information Accuracy',
    text: [
      'Ruvo may misread what you ask.',
      'Its answers may be incomplete or out of date.',
      'Verify what matters before you act on it.',
    ],
  },
  {
    heading: '4. Use at Your Own Risk',
    text: [
      'You decide what you do with an answer.',
      'Drovik accepts no liability for actions taken on Ruvo’s answers.',
    ],
  },
  {
    heading: '5. Privacy & Data Use',
    text: [
      'Conversations may be recorded for quality, training and improvement.',
      'Share no sensitive data, such as passwords or health details.',
      'Drovik’s privacy policy applies.',
    ],
  },
  {
    heading: '6. Changes to These Terms',
    text: 'These terms may change without notice. By continuing to use Ruvo you accept the changes.',
  },
];
