/**
 * The app's pictures. They are drawn in `svg/` and written by `npm run assets`; icons among them have one colour and
 * take a tint.
 */
export const images = {
  logo: require('./images/logo.png'),
  getStartedIcon: require('./images/getStartedImage.gif'),
  dummyUser: require('./images/user.png'),
  camera: require('./images/camera.png'),
  ticket: require('./images/ticket.png'),
  calender: require('./images/calender.png'),
  opacityTrailer: require('./images/opacityTrailer.png'),
  companyLogo: require('./images/companyLogo.jpg'),
  speedoMeterPoints: require('./images/speedoMeterPoints.png'),
  speedoMeterNeedle: require('./images/speedoMeterNeedle.png'),
  dvsa: require('./images/dvsa.png'),
  replace: require('./images/replace.png'),
  addPlus: require('./images/add_plus.png'),
  remove: require('./images/remove.png'),
  sideBarArt: require('./images/sidebar_art.png'),
  accidentIcon: require('./images/accident/accident.png'),
  notificationBell: require('./images/notifications_bell.png'),
  readDoubleTick: require('./images/read_icon.png'),
  noInternet: require('./images/no_internet.png'),
  driverState: {
    driving: require('./images/dashboard/driving.png'),
    break: require('./images/dashboard/break.png'),
    other: require('./images/dashboard/other.png'),
  },
  slider: {
    home: require('./images/slider/home.png'),
    audio: require('./images/slider/audio.png'),
    document: require('./images/slider/document.png'),
    // Not a fuel pump: the icon of the menu's two defect lists.
    fuel: require('./images/slider/fuel.png'),
    tyreGrey: require('./images/slider/tyreGrey.png'),
    signature: require('./images/icons/signature.png'),
  },
  dashboard: {
    trailer: require('./images/dashboard/trailer.png'),
    driverDashboardBg: require('./images/dashboard/dashboardBg.png'),
  },
  driverDashboard: {
    fuel: require('./images/driverDashboard/fuel.png'),
    vehicleChecks: require('./images/driverDashboard/vehicle-checks.png'),
    tyreWheel: require('./images/driverDashboard/tyreWheel.png'),
    inductionPacks: require('./images/driverDashboard/induction-pack.png'),
    driverChecks: {
      location: require('./images/driverDashboard/location.png'),
      lory: require('./images/driverDashboard/lorry.png'),
      trolly: require('./images/driverDashboard/trolly.png'),
    },
  },
  vehicleChecks: {
    readingList: require('./images/vehicleChecks/readingList.png'),
    trailerBack: require('./images/trailerBack.png'),
  },
  icons: {
    tickWithGreenBg: require('./images/icons/tickWithGreenBg.png'),
    sliderThumb: require('./images/icons/sliderThumb.png'),
  },
  vehicleSelection: {
    trailer: require('./images/trailer.png'),
  },
  vehicleTyre: {
    angleTyre: require('./images/vehicletyreManagement/tyreAngle.png'),
    // The two files' names are swapped.
    greyTyre: require('./images/vehicletyreManagement/blackTyre.png'),
    blackTyre: require('./images/vehicletyreManagement/greyTyre.png'),
  },
  allDrivers: {
    trello: require('./images/icons/trello.png'),
    vehicles: require('./images/icons/vehicles.png'),
  },
  accident: {
    vehicle: require('./images/accident/vehicle.jpg'),
  },
  chatBot: {
    logo: require('./images/chatbot/ailogo.png'),
    errorAnimation: require('./images/errorAnimation.gif'),
    voiceAnimator: require('./images/chatbot/voiceAnimation.gif'),
  },
} as const;
