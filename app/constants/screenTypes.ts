/** Which flow a shared screen serves; travels as the route parameter `type` or `screenType`. */
export enum ScreenTypes {
  DocumentCenter = 'DocumentCenterScreen',
  InstantDDR = 'InstantDDRScreen',
  Torque = 'Torque',
  TyreWheel = 'TyreWheel',
}

/** What a tyre or torque reading is taken of; travels like `ScreenTypes`. */
export enum TyreWheelManagementType {
  Vehicle = 'VehicleTyreManagement',
  Trailer = 'TrailerTyreManagement',
  VehicleTorque = 'VehicleTorqueTyreManagement',
  TrailerTorque = 'TrailerTorqueTyreManagement',
}
