/** The chart library as a text, for the script of a page. */
declare module 'echarts/dist/echarts.min.js' {
  export const text: string;
}
