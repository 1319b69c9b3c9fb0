import { Fueling, FuelingForm } from '../FuelingForm';

export const FuelMeasureScreen = () => <FuelingForm type={Fueling.FUEL} />;
