/** The picture of each type of check, to be tinted. */
export const checksIcons = {
  driverChecks: require('./checksImage/driver-cehcks.png'),
  tmChecksTrailer: require('./checksImage/tm-checks-fro-trailor.png'),
  trailerDropoff: require('./checksImage/trailor-drop-off-checks.png'),
  trailerPickup: require('./checksImage/trailor-pick-up-checks.png'),
  transportManagerCheck: require('./checksImage/transport-manager-checks.png'),
  tyreManagement: require('./checksImage/tyre-management.png'),
  vehicleEndChecks: require('./checksImage/vehicle-END-checks.png'),
  vehicleStartChecks: require('./checksImage/vehicle-start-checks.png'),
} as const;
