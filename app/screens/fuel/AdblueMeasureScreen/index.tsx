import { Fueling, FuelingForm } from '../FuelingForm';

export const AdblueMeasureScreen = () => <FuelingForm type={Fueling.ADBLUE} />;
