/** What the lists of torque and tyre reports have in common. */
export const wheelReportList = { labelFormat: 'dd/MM/yyyy', clearsFrom: 'filter' } as const;
