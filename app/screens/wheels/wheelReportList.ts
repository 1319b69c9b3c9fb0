/** Settings that the lists of torque and tyre reports share. */
export const wheelReportList = { labelFormat: 'dd/MM/yyyy', clearsFrom: 'filter' } as const;
