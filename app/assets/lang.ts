export const lang = {
  pages: {
    getStarted: {
      bottomText1: 'Drovik',
      bottomText2: 'Future of goods transportation with\nincreased productivity.',
    },
    login: {
      username: 'Username',
      password: 'Password',
    },
  },
} as const;
