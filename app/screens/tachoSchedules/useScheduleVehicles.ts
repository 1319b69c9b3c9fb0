import { useAnswer } from '@/hooks/useAnswer';
import { downloadSchedule } from '@/services/downloadSchedule';

/** The registrations of a company's vehicles whose tachographs can be read out. */
export const useScheduleVehicles = (company: string | undefined) =>
  useAnswer(true, async () => {
    const { code, data } = await downloadSchedule.getVehiclesForScheduleByCompany(company);
    return Number(code) ? data?.flatMap(vehicle => vehicle.registration_number || []) : undefined;
  });

export type ScheduleVehicles = ReturnType<typeof useScheduleVehicles>;
