import LottieView, { type LottieViewProps } from 'lottie-react-native';

export type LottieAnimationProps = Pick<LottieViewProps, 'source' | 'style'>;

/** A vector animation that plays for as long as it is shown. */
export const LottieAnimation = (props: LottieAnimationProps) => <LottieView {...props} autoPlay loop />;
