import { VectorIcon, type VectorIconProps } from './VectorIcon';

/** Only two families: this component is loaded before the login, where each kilobyte counts. */
export const lightFamilies = {
  FontAwesome5: () => require('@expo/vector-icons/FontAwesome5').default,
  Entypo: () => require('@expo/vector-icons/Entypo').default,
};

type Props = VectorIconProps & { iconType?: keyof typeof lightFamilies };

/** An icon that can't be pressed. */
export function IconWidget({ iconType = 'FontAwesome5', ...icon }: Props) {
  return <VectorIcon {...icon} iconType={iconType} families={lightFamilies} />;
}
