import { FactRow, SheetCard } from './SheetCard';

type Props = { vehicleNumber: string; vehicleType: string; vin: string };

/** Registration, type and VIN of a vehicle. */
export const TripAssestHistory = ({ vehicleNumber, vehicleType, vin }: Props) => (
  <SheetCard title="Assets Stats">
    <FactRow label="VIN" value={vin} />
    <FactRow label="LICENCE PLATE" value={vehicleNumber} />
    <FactRow label="VEHICLE TYPE" value={vehicleType} />
  </SheetCard>
);
