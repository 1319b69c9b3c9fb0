/** Pictures of the drivers' network alone, drawn in `app/assets/svg/social` and written by `npm run assets`. */
export const socialImages = {
  /** As wide as the screen, over the sign-in form. Cover it: what matters stands in its middle. */
  socialLoginImage: require('./socialLoginImage.png'),
  /** 48 points wide, at the top of the sign-up. */
  signupTopCorner: require('./signupTopCorner.png'),
  /** In the middle of the welcome page. Contain it: it has no ground of its own. */
  welcomeImage: require('./welcomeImage.png'),
  /** Square arcs in the top right and the bottom left corner of the welcome page, for a white ground. */
  eclipse: require('./eclipse.png'),
  eclipseBottom: require('./eclipseBottom.png'),
  /** Somebody without a picture, to be cut round. */
  placeHolder: require('./placeHolder.png'),
};
