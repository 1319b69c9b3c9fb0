/** Pictures of the drivers' network alone, drawn in `app/assets/svg/social` and written by `npm run assets`. */
export const socialImages = {
  /** As wide as the screen, above the sign-in form. To be drawn with `cover`: what matters is in its middle. */
  socialLoginImage: require('./socialLoginImage.png'),
  /** 48 points wide, at the top of the sign-up. */
  signupTopCorner: require('./signupTopCorner.png'),
  /** In the middle of the welcome page. To be drawn with `contain`: its background is see-through. */
  welcomeImage: require('./welcomeImage.png'),
  /** Arcs in two corners of the welcome page, for a white background. */
  eclipse: require('./eclipse.png'),
  eclipseBottom: require('./eclipseBottom.png'),
  /** For somebody without a picture; to be drawn round. */
  placeHolder: require('./placeHolder.png'),
};
