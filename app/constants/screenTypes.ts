/** Which flow a shared screen serves; travels as the route parameter `type` or `screenType`. */
export enum ScreenTypes {
  DocumentCenter = 'DocumentCenterScreen',
  InstantDDR = 'InstantDDRScreen',
  Torque = 'Torque',
  TyreWheel = 'TyreWheel',
}
