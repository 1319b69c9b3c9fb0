/** Which flow a shared screen serves; travels as the route parameter `type` or `screenType`. */
export enum ScreenTypes {
  DocumentCenter = 'DocumentCenterScreen',
  InstantDDR = 'InstantDDRScreen',
  Torque = 'Torque',
  TyreWheel = 'TyreWheel',
}

/** The same for tyre and torque readings, which begin with the choice of a vehicle or trailer. */
export enum TyreWheelManagementType {
  Vehicle = 'VehicleTyreManagement',
  Trailer = 'TrailerTyreManagement',
  VehicleTorque = 'VehicleTorqueTyreManagement',
  TrailerTorque = 'TrailerTorqueTyreManagement',
}
